// The fighters on the field: who comes, who goes, and who stands where.
#pragma once

#include <span>

#include "game/battle/Formation.h"
#include "game/battle/field/BattleHost.h"

namespace vextor {

/// A fighter that it answers is good to the end of the frame; who needs one for longer keeps a SceneRef.
class Roster : public BattleHost {
 public:
  using Heros = std::span<const BattleHeroInfo>;

  // Null where there is none.
  Avatar* GetAvatarByPos(BattlePos pos) const override;
  Avatar* GetAvatarByGuid(int heroGuid) const;
  Avatar* GetOneAvatarByTeamId(Side side) const;
  Avatar* GetGodBeastAvatar(Side side) const;
  Avatar* BossAvatar() const override { return bossAvatar_.Get(); }
  bool IsGodBeast(BattlePos pos) const;

  /// In the order of their coming, with the dead and the weather's. A copy: what one of them is told may change the
  /// list.
  std::vector<Avatar*> Avatars() const { return avatars_; }
  std::vector<Avatar*> GetAllAvatar() const override;
  /// The player's, without the guardian beast and whoever has no row.
  std::vector<Avatar*> GetSelfTeamAvatar() const;
  std::vector<Avatar*> GetEnemyAvatarByPos(BattlePos pos) const override;

  /// Summons or transforms: the newcomer replaces whoever stands at its position.
  void OnNewAvatar(const BattleHeroInfo& hero);
  void SetBattleHeroInfo(const BattleHeroInfo& hero) const;
  void RemoveAvatar(Avatar& avatar);

  /// Lets the leader at a position ride its guardian beast again, or step off it.
  void BindHero(BattlePos pos) const { SwitchBinding(pos, true); }
  void UnBindHero(BattlePos pos) const { SwitchBinding(pos, false); }

  void ShowOtherAvatar() override;
  void CheckAvatarsDead() override;
  void RefreshAvatarsSpeedLine(std::span<const HeroQueueInfo> heroque, float seconds) const;
  /// Plays the hits that no strike or projectile has delivered yet.
  void LandOpenHits() const;

  /// These fighters have been spread over their sides, and are about to come.
  virtual void AfterInitAvatarPos(Heros heros, int stage) { formation.ArrangeForLevel(heros, stage); }

  Formation formation;
  bool hasBoss = false;

 protected:
  explicit Roster(ModType modType) : BattleHost(modType), formation(*this) {}
  ~Roster() { ClearAvatar(); }

  /// Places the fighters of the start record, and the weather's.
  void LoadAvatar();
  void InitAvatarData(Heros heros);
  /// Makes the field agree with the list. An empty one is no news.
  void UpdateAvatarData(Heros heros);
  /// Replaces the right side; tells whether a boss has come.
  bool ReplaceWave(Heros heros, int stage);
  /// Outside a fight: the left side becomes this one. Whoever keeps their position stays on the field.
  void Reseat(Heros heros);
  void AddAvatar(const BattleHeroInfo& hero, const FieldPlace& place);
  void ClearAvatar();

 private:
  Avatar* First(const std::function<bool(const Avatar&)>& test) const;
  std::vector<Avatar*> All(const std::function<bool(const Avatar&)>& test) const;
  void RemoveAll(const std::function<bool(const Avatar&)>& test);
  void Arrange(Heros heros, int stage);
  void AddAvatars(Heros heros);
  void SetBossAvatar(Avatar& boss);
  void CheckBoss(const Avatar* before);
  void InitWeatherAvatar();
  void InitHeroPos() const;
  void ReBindLeader(BattlePos pos) const;
  void SwitchBinding(BattlePos pos, bool on) const;

  std::vector<Avatar*> avatars_;  // their objects are the scene's, and only RemoveAvatar destroys them
  SceneRef<Avatar> bossAvatar_;
  bool hasBossCheckPos_ = true;  // until the first round has laid the right side out again
};

}  // namespace vextor
