/*
 * Moves bullets along their lane and decides what they and the bombs strike. A bullet goes from
 * Fly to End, or through Boom while its explosion is shown, and the game drops it once it has
 * ended. The game ticks a bullet before it asks CheckHit, so the test uses the new position.
 */
#include "game/shooter/MiniBullet.h"

#include "engine/LogSystem.h"
#include "game/shooter/MiniAvatar.h"

namespace vextor {

// IsEnemyBullet() reads bulletData while look_ is being made, so bulletData must stay declared
// before look_. The negative scale mirrors the bullets that fly left.
MiniBullet::MiniBullet(ShooterView& view, const MiniGameBulletData& row, Vec3 start, int lane)
    : bulletData(row),
      look_(view.NewMissile(row.bulletname, {IsEnemyBullet() ? -row.scale : row.scale, row.scale})),
      position_(start),
      curIndex_(lane),
      boomTime_(row.boomtime) {
  static int64_t bulletIndex = 0;
  if (IsEnemyBullet()) selfIndex_ = ++bulletIndex;
  Trace("Create");
  look_->Place(start);
  Enter(MiniBulletState::Fly);
}

void MiniBullet::Tick(float seconds, float outOfView) {
  if (state_ == MiniBulletState::Fly) {
    position_.x += seconds * bulletData.speed * (IsEnemyBullet() ? -1 : 1);
    look_->Place(position_);
    if (position_.x > outOfView || position_.x < 0) Enter(MiniBulletState::End);
  } else if (state_ == MiniBulletState::Boom) {
    boomTime_ -= seconds;
    if (boomTime_ <= 0) Enter(MiniBulletState::End);
  }
}

bool MiniBullet::CheckHit(MiniAvatar& fighter) {
  // Leaving Fly is what limits a bullet to one hit. The lanes are equal from here on, so the
  // distance along x is enough; with a checkdis of 50, a distance of 50 misses.
  if (fighter.IsDead() || state_ != MiniBulletState::Fly || fighter.CurIndex() != curIndex_) return false;
  if (std::abs(position_.x - fighter.GetPosition().x) >= bulletData.checkdis) return false;
  Enter(look_->HasExplosion() ? MiniBulletState::Boom : MiniBulletState::End);
  fighter.OnHit(bulletData.damage);
  // This comes after the damage, so a fighter killed by the hit stays Dead and does not fall down.
  if (bulletData.effect == MiniBulletEffect::FallDown) fighter.OnFallDown();
  return true;
}

void MiniBullet::Enter(MiniBulletState state) {
  state_ = state;
  look_->Enter(state);
  if (IsEnd()) Trace("End");
}

void MiniBullet::Trace(std::string_view what) const {
  if (IsEnemyBullet()) LogSystem::Debug("{0} Bullet:{1} Index:{2}", what, bulletData.id, selfIndex_);
}

MiniBomb::MiniBomb(ShooterView& view, Vec3 position, float radius)
    : look_(view.NewMissile("Bullet_MiniGameBomb", {1, 1})), position_(position), radius_(radius) {
  look_->Place(position);
}

void MiniBomb::Boom() {
  isBoomed_ = true;
  look_->Enter(MiniBulletState::Boom);
}

bool MiniBomb::CheckHit(const MiniAvatar& fighter) const {
  const Vec3 way = fighter.GetPosition() - position_;
  // Squares spare the root. A radius of 250 reaches an enemy one lane up and 100 aside, as 10000 +
  // 40000 is less than 62500.
  return !fighter.IsDead() && way.x * way.x + way.y * way.y + way.z * way.z < radius_ * radius_;
}

}  // namespace vextor
