// Plays the rounds that the battle logic has decided. The timelines set the pace and the records the content: each
// strike of a skill's timeline delivers one Act and asks for the events up to the next.
#pragma once

#include <optional>

#include "game/battle/BattleConst.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/field/BattleHost.h"
#include "game/battle/mode/SkillEventPlayer.h"

namespace vextor {

enum class Parse_State {
  BattleStart,        ///< the fighters enter
  RoundQueMove,       ///< the order of turns moves
  PasstiveSkillShow,  ///< passive skills of the battle's or the round's start are shown
  RoundStart,         ///< waiting for the round's logic
  RoundSkillLogic,
  RoundExtraAttack,
  RoundEnd,  ///< waiting for the next round
};

class BattlePerformParser {
 public:
  explicit BattlePerformParser(ModBattle& mod) : mod_(mod), events_(mod) {}

  /// Whatever the records so far have brought, and nobody has seen yet, befalls the fighters now.
  void Settle();
  /// The fighters are entering, and no round waits for them yet.
  bool AwaitsFirstRound() const {
    return !curRoundStart_ && (curState_ == Parse_State::BattleStart || isInitPassSkill_);
  }

  void OnBattleStart(const GameBattle_BattleStart& record);
  void OnRoundStart(const GameBattle_RoundStart& record);
  void OnRoundLogic(const GameBattle_RoundLogic& record);
  void OnBattleEnd() { OnRoundEnd(); }
  /// The wave is beaten: nothing of its last round may reach the next one's fighters.
  void OnStageEnd(SkillPeriod period);
  void OnTick();

  /// Plays the period's events up to and including its next Act, and takes them out of it.
  void ParsePeriod(SkillPeriod& period) { events_.ParsePeriod(period); }

  /// The same for the skill that is playing; with `onlyAct`, just its next Act.
  void ContinueParse(bool onlyAct);

  /// Null while there is none.
  GameBattle_RoundStart* GetCurRoundInfo() { return curRoundStart_ ? &*curRoundStart_ : nullptr; }
  GameBattle_RoundLogic* GetCurRoundLogic() { return curRoundLogic_ ? &*curRoundLogic_ : nullptr; }
  const SkillUnderWay* CurSkill() const { return curSkill_ ? &*curSkill_ : nullptr; }

  int GetMaxTimeLine() const { return curBattleStart_.maxTimeline; }
  Parse_State CurState() const { return curState_; }

 private:
  void Land(SkillPeriod& period);
  void BeginRound();
  void BeginTurn();
  void TickOpening();
  void TickSkill();
  void TickExtraAttack();
  void TickQueue();
  void TickPassiveSkills();
  void SwitchToExtraAttack();
  void NextExtraAttack();
  void OnRoundEnd();
  void FinishSkill(int sourcePos, SkillPeriod& period);
  ExtraAttackLogic* CurExtraAttack();

  ModBattle& mod_;
  SkillEventPlayer events_;
  Parse_State curState_ = Parse_State::BattleStart;
  GameBattle_BattleStart curBattleStart_;
  std::optional<GameBattle_RoundStart> curRoundStart_;
  std::optional<GameBattle_RoundLogic> curRoundLogic_;
  std::optional<SkillUnderWay> curSkill_;
  int curExtraAttackIndex_ = -1;
  float bronTime_ = BattleConst::BronTime, heroPassSkillTime_ = 0, heroQueTime_ = 0;  // seconds left
  bool isInitPassSkill_ = false;  // the passive skills on show are those of the battle's start
  bool turnIsComing_ = false;     // the round has started, and whose turn it is has not been announced
  bool isFirstTimeRun_ = true, isStartPlayRoundMsg_ = true;
};

}  // namespace vextor
