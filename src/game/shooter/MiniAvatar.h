// The shooter's fighters: the hero, who fires by itself, and the enemies, who walk left and use their skills.
#pragma once

#include <vector>

#include "game/shooter/ShooterTables.h"
#include "game/shooter/ShooterView.h"

namespace vextor {

class MiniGame;

class MiniAvatar {
 public:
  Vec3 GetPosition() const { return position_; }
  int CurIndex() const { return curIndex_; }  ///< its lane
  int Hp() const { return hp_; }
  MiniAvatarState State() const { return state_; }
  bool IsDead() const { return state_ == MiniAvatarState::Dead; }

  void MoveTo(Vec3 position, int lane);
  void ChangeState(MiniAvatarState state);
  void DecHp(int64_t loss);
  void OnHit(int damage);
  void OnFallDown();

 protected:
  MiniAvatar(MiniGame& game, const std::string& avatarName, int hp);

  /// Nothing for a fighter that cannot fire.
  std::optional<Vec3> ShotPoint() const;

  MiniGame& game_;
  const std::unique_ptr<FighterLook> look_;
  float curStateTimer_ = 0;  // seconds in the present state

 private:
  const int maxHp_;
  int hp_;
  Vec3 position_;
  int curIndex_ = 0;
  MiniAvatarState state_ = MiniAvatarState::Stand;
};

class MiniAvatar_Main : public MiniAvatar {
 public:
  static constexpr char avatarName[] = "Fox";

  explicit MiniAvatar_Main(MiniGame& game);

  void Tick(float seconds);
  /// Their time begins anew; it does not add up.
  void StartSuperBullet();

 private:
  float startBulletTime_ = 0, superBulletTime_ = 0;  // seconds left
};

class MiniAvatar_Enemy : public MiniAvatar {
 public:
  /// It runs from the start of that lane, faster than its row says by the fraction `speedRefix`.
  MiniAvatar_Enemy(MiniGame& game, const MiniGameEnemyData& row, float speedRefix, Vec3 start, int lane);

  void Tick(float seconds);

  float Speed() const { return speed_; }
  /// It has lain dead long enough.
  bool NeedDestory() const;

  void AddSpeedUp(int gain);
  /// The newest, if it has any.
  void RemoveSpeedUp();

  const MiniGameEnemyData& enemyData;
  bool bCheckDead = false;  ///< the game has counted its death

 private:
  void CastSkill();
  void FireVolley() const;
  void CheckChangeLayer();
  std::optional<int> SkillParam(size_t index) const;

  float speed_;
  int useSkillCount_ = 0;
  std::vector<int> speedUps_;  // the oldest first
};

}  // namespace vextor
