// The fighters on the field: who comes, who goes, and who stands where. Positions count from 1 unless said otherwise.
#pragma once

#include <span>
#include <vector>

#include "game/battle/Formation.h"

namespace vextor {

class Avatar;
class BattleRoom;
struct BattleHeroInfo;
struct HeroQueueInfo;

/// A fighter that it answers is good to the end of the frame; who needs one for longer keeps its position.
class Roster {
 public:
  using Heros = std::span<const BattleHeroInfo>;

  explicit Roster(BattleRoom& room);
  Roster(const Roster&) = delete;
  ~Roster();

  // Null where there is none.
  Avatar* GetAvatarByPos(int pos) const;
  Avatar* GetAvatarByGuid(int heroGuid) const;
  Avatar* GetOneAvatarByTeamId(int teamId) const;
  Avatar* GetGodBeastAvatar(int teamId) const;
  Avatar* BossAvatar() const { return GetAvatarByPos(bossPos_); }
  bool IsGodBeast(int pos) const;

  /// In the order of their coming, with the dead and the weather's.
  const std::vector<Avatar*>& Avatars() const { return avatars_; }
  /// The living.
  std::vector<Avatar*> GetAllAvatar() const;
  /// The player's, without the guardian beast.
  std::vector<Avatar*> GetSelfTeamAvatar() const;
  /// The living across from the position `posNum`, which counts from 0, without their guardian beast.
  std::vector<Avatar*> GetEnemyAvatarByPos(int posNum) const;

  /// The middle of the side across from that position, and of the field.
  static Vec3 GetTargetCenterPos(int sourcePos);
  static Vec3 GetCenterPos();

  /// Summons or transforms: the newcomer replaces whoever stands at its position.
  void OnNewAvatar(const BattleHeroInfo& hero);
  void SetBattleHeroInfo(const BattleHeroInfo& hero) const;
  void RemoveAvatar(Avatar& avatar);

  /// Lets a leader ride its guardian beast again, or step off it.
  void BindHero(const Avatar& leader) const;
  void UnBindHero(const Avatar& leader) const;

  void ShowOtherAvatar() const;
  void RefreshAvatarsSpeedLine(std::span<const HeroQueueInfo> heroque, float seconds) const;
  void CheckAvatarsDead() const;

  bool hasBoss = false;
  int curForusPos = 0;  ///< the enemy that the player has focused for automatic play; 0 once it has left the field

 protected:
  /// Places the fighters of the start record, and the weather's.
  void LoadAvatar();
  void InitAvatarData(Heros heros);
  /// Makes the field agree with the list. An empty one is no news.
  void UpdateAvatarData(Heros heros);
  /// Replaces the right side; tells whether a boss has come.
  bool ReplaceWave(Heros heros, int stage);
  void ClearAvatar();

 private:
  void AddAvatars(Heros heros);
  void AddAvatar(const BattleHeroInfo& hero, Formation::Place place);
  void InitWeatherAvatar();
  void ReBindLeader(int pos) const;

  BattleRoom& room_;
  Formation formation_;
  std::vector<Avatar*> avatars_;  // their objects are the scene's, and only RemoveAvatar destroys them
  int bossPos_ = 0;
  bool hasBossCheckPos_ = true;  // until the first round has laid the right side out again
};

}  // namespace vextor
