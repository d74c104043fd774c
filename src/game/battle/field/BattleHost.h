// All that fighters, their bars and their clips need of the battle they are in. The battle mode is one; the shooter has
// none, and its fighters do without.
#pragma once

#include <vector>

#include "engine/scene/SceneRef.h"

namespace vextor {

class Avatar;
struct GameBattle_RoundLogic;
struct GameBattle_RoundStart;
struct GameBattle_SetFocus;
struct HeroQueueInfo;
struct SecretareaItemTableData;
struct SkillPeriod;

/// What the battle screen shows in place of a boss's own bar.
class BossStrip {
 public:
  virtual void RefreshHpBar(bool bRoundRefresh) = 0;
  virtual void RefreshSpeedBar(const HeroQueueInfo& info, float time) = 0;
  virtual void RefreshBossOrder(int order) = 0;
  virtual void AddEXFire() = 0;
  virtual void UpdateAllBuff() = 0;

 protected:
  ~BossStrip() = default;
};

class BattleHost {
 public:
  /// The one made last, while it lives; null outside a battle.
  static BattleHost* Current() { return current_; }

  BattleHost(const BattleHost&) = delete;

  // The fighters

  /// `pos` counts from 1. Null when nobody stands there.
  virtual Avatar* GetAvatarByPos(int pos) const = 0;
  /// The living ones.
  virtual std::vector<Avatar*> GetAllAvatar() const = 0;
  /// The living heroes and the leader who face the fighter at `posNum`, which counts from 0.
  virtual std::vector<Avatar*> GetEnemyAvatarByPos(int posNum) const = 0;
  virtual void CheckAvatarsDead() = 0;
  virtual void HideOtherAvatar() = 0;
  virtual void HideTargetAvatar() = 0;
  virtual void ShowOtherAvatar() = 0;
  virtual void ClearTargetAvatarMark() = 0;

  // The round; null before the first one.

  virtual GameBattle_RoundStart* GetCurRoundInfo() = 0;
  virtual GameBattle_RoundLogic* GetCurRoundLogic() = 0;
  virtual bool HasNextAttack() = 0;
  virtual void ParsePeriod(SkillPeriod& period) = 0;
  virtual void ContinueParseSkillPeriod(bool bOnlyParseAct) = 0;

  // Speed, weather and the room

  virtual float GetBaseTimeScale() const = 0;
  virtual void SetBaseTimeScale(float scale) = 0;
  virtual void SetWeatherVisable(bool isShow) = 0;
  virtual void SendJumpMovie(float jumpTime) = 0;
  virtual void SendFocus(const GameBattle_SetFocus& focus) = 0;
  /// Whether the logic runs in the client's own library.
  virtual bool IsClientBattle() const = 0;
  /// Whether both sides are players, each of whom sees their own team on the left.
  virtual bool IsRealTimePvp() const = 0;
  /// Whether a long press on a fighter opens its popup.
  virtual bool ShowsFighterInfo() const { return !introBattleEnd; }

  // The battle screen

  /// Null while no screen shows one.
  virtual BossStrip* GetBossStrip() const = 0;
  virtual void SetGodBeastProcessBar(int timeLine, float time) = 0;

  bool isAuto = false;
  bool isIntroBattle = false, introBattleEnd = false;
  bool canSelectTarget = true;  ///< counts in the introduction battle only
  bool isWeather = false;
  bool bJumpCurMovie = false, bAutoJumpAllMovie = false;
  SceneRef<Avatar> curForusAvatar;                                   ///< whom automatic play goes for
  const SecretareaItemTableData* secretareaItemTableData = nullptr;  ///< the item in use

 protected:
  BattleHost() { current_ = this; }
  ~BattleHost() {
    if (current_ == this) current_ = nullptr;
  }

 private:
  static inline BattleHost* current_ = nullptr;
};

// These three are null outside a battle, too.

Avatar* FighterAt(int pos);
GameBattle_RoundStart* CurrentRound();
/// What stands in for the bar of a boss; null for all others.
BossStrip* StripOf(const Avatar& avatar);

}  // namespace vextor
