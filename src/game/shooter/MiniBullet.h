// What flies and explodes in the shooter.
#pragma once

#include "game/shooter/ShooterTables.h"
#include "game/shooter/ShooterView.h"

namespace vextor {

class MiniAvatar;

/// It keeps to its lane, and hits once.
class MiniBullet {
 public:
  MiniBullet(ShooterView& view, const MiniGameBulletData& row, Vec3 start, int lane);

  /// Beyond `outOfView` it has left the screen on the right.
  void Tick(float seconds, float outOfView);
  /// Strikes the fighter if it is near enough; tells whether it was.
  bool CheckHit(MiniAvatar& fighter);
  void OnDestory() const { Trace("Destory"); }

  Vec3 GetPosition() const { return position_; }
  bool IsEnemyBullet() const { return bulletData.bullettype == MiniBulletType::EnemyBullet; }
  bool IsEnd() const { return state_ == MiniBulletState::End; }
  bool IsGone() const { return look_->IsGone(); }

  const MiniGameBulletData& bulletData;

 private:
  void Enter(MiniBulletState state);
  void Trace(std::string_view what) const;

  const std::unique_ptr<MissileLook> look_;
  Vec3 position_;
  const int curIndex_;
  float boomTime_;  // seconds of its explosion that are left
  MiniBulletState state_ = MiniBulletState::Init;
  int64_t selfIndex_ = 0;  // tells the enemies' bullets apart in the log
};

/// What a red enemy leaves behind. It reaches across the lanes.
class MiniBomb {
 public:
  MiniBomb(ShooterView& view, Vec3 position, float radius);

  void Boom();
  bool IsBoomed() const { return isBoomed_; }
  bool CheckHit(const MiniAvatar& fighter) const;

  void Tick(float seconds) { boomTime_ -= seconds; }
  bool NeedDestory() const { return boomTime_ <= 0; }

 private:
  const std::unique_ptr<MissileLook> look_;
  const Vec3 position_;
  const float radius_;
  float boomTime_ = 2;  // seconds left
  bool isBoomed_ = false;
};

}  // namespace vextor
