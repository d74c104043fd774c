// The mode of every battle. It loads the field, hands the logic's records to the round player and the player's choices
// to the logic. What differs between the types of battle is a row of BattleKinds.cpp.
#pragma once

#include "game/battle/BattleConst.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/mode/BattlePerformParser.h"
#include "game/battle/mode/Roster.h"

namespace vextor {

class BattleUIWindow;
struct PlotStoryInfoDataTable;
struct SecretareaItemTableData;

class ModBattle : public IMod, public BattleRoom, public Roster {
 public:
  explicit ModBattle(ModType type);
  ~ModBattle() override;

  void Init(const EventArgs& args) override;
  void Tick() override;

  /// The battle's screen; null before it opens and between two waves.
  BattleUIWindow* WinBattle() const;

  // The round being played. The records are null while there is none.

  GameBattle_RoundStart* GetCurRoundInfo() { return battleParser.GetCurRoundInfo(); }
  const GameBattle_RoundLogic* GetCurRoundLogic() const { return battleParser.GetCurRoundLogic(); }
  int GetMaxTimeLine() const { return battleParser.GetMaxTimeLine(); }
  bool HasNextAttack() const { return battleParser.HasNextAttack(); }
  void ParsePeriod(SkillPeriod& period) { battleParser.ParsePeriod(period); }
  void ContinueParseSkillPeriod(bool onlyAct) { battleParser.ContinueParse(onlyAct); }

  /// The living across from the fighter whose skill is playing.
  std::vector<Avatar*> GetEnemyAvatar() const;

  // For close-ups: all who have no part in the skill, or its targets. ShowOtherAvatar brings them back.
  void HideOtherAvatar() const;
  void HideTargetAvatar() const;
  void SetWeatherVisable(bool show);

  /// The player's living fighters strike their pose if the battle is won.
  void CheckAvatarsWin(bool won) const;

  // The player's choices

  void SetCurAvatarMark(int pos) const;
  /// Marks whom the fighter at `pos` may aim curSelectSkill at.
  void SetTargetAvatarMark(int pos) const;
  void ClearTargetAvatarMark() const;
  void ClearAllAvatarMark() const;
  /// Items count from 1; 0 is none.
  void OnSelectTarget(int skillId, int targetPos, int itemIndex);
  void OnPreSelectItem(int itemIndex);
  void OnGodBeastSkill() const;

  // Speed

  /// Values of 0 or less are ignored.
  void SetBaseTimeScale(float scale);
  float GetBaseTimeScale() const { return timeScaleBase_; }
  void MultiTimeScale(float factor) const;
  void ResetTimeScale() const { MultiTimeScale(1); }
  /// Tells the logic that so many seconds of the skill have been skipped.
  void SendJumpMovie(float seconds);

  BattlePerformParser battleParser{*this};

  int curSelectSkill = 0;
  int curSelectItem = 0;  ///< its slot, from 1; 0 for none
  const SecretareaItemTableData* secretareaItemTableData = nullptr;
  bool isAuto = false;
  bool bJumpCurMovie = false;  ///< the player has asked to skip the movie that is playing
  bool bAutoJumpAllMovie = false;
  bool isSecretMod = false;

  // The introduction's battle, which the tutorial leads.
  bool canSelectTarget = true, isForceClickSkill1 = false, introBattleEnd = false;
  int initial_novice_end = 0;

  const PlotStoryInfoDataTable* storyInfoDataTable = nullptr;  ///< of a biography, once its result is asked for

  // @PRIVATE@
};

/// Null outside battles.
inline ModBattle* GetCurBattleMod() { return static_cast<ModBattle*>(BattleRoom::Find()); }

}  // namespace vextor
