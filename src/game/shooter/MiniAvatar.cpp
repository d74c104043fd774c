/*
 * Runs the fighters as state machines: ChangeState enters a state and restarts curStateTimer_, and
 * Tick compares that timer with the length of the state to choose the next one. Damage comes in
 * through OnHit, OnFallDown and DecHp, which may change the state between two ticks. The hero goes
 * between shooting and lying down, the enemies between walking and the three phases of a skill.
 * Shots and speed-ups are handed to the MiniGame, which owns the bullets and the other enemies.
 */
#include "game/shooter/MiniAvatar.h"

#include <array>

#include "engine/Capped.h"
#include "engine/LogSystem.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "game/shooter/MiniGame.h"

namespace vextor {
namespace {

constexpr int heroHp = 100;
constexpr int normalBullet = 1, superBullet = 2;
constexpr float fallSeconds = 1, deathSeconds = 2;
constexpr char speedUpEffect[] = "minigame_speedup";

}  // namespace

MiniAvatar::MiniAvatar(MiniGame& game, const std::string& avatarName, int hp)
    : game_(game), look_(game.view.NewFighter(avatarName)), maxHp_(hp), hp_(hp) {
  look_->ShowHp(hp_, maxHp_);
}

void MiniAvatar::MoveTo(Vec3 position, int lane) {
  position_ = position;
  curIndex_ = lane;
  look_->Place(position);
}

void MiniAvatar::ChangeState(MiniAvatarState state) {
  state_ = state;
  curStateTimer_ = 0;
  look_->Enter(state);
}

// The loss is 64 bits wide so that hp less an int loss cannot wrap, and the result stops at 0: 30
// hp less 50 leaves 0. Checking IsDead keeps a further blow from restarting the timer of a body
// that already lies dead.
void MiniAvatar::DecHp(int64_t loss) {
  hp_ = CappedInt(std::max<int64_t>(hp_ - loss, 0));
  look_->ShowHp(hp_, maxHp_);
  if (hp_ == 0 && !IsDead()) ChangeState(MiniAvatarState::Dead);
}

void MiniAvatar::OnHit(int damage) {
  look_->Flash();
  DecHp(damage);
}

void MiniAvatar::OnFallDown() {
  if (!IsDead()) ChangeState(MiniAvatarState::FallDown);
}

std::optional<Vec3> MiniAvatar::ShotPoint() const {
  const auto point = look_->ShotPoint();
  return point ? std::optional(position_ + *point) : std::nullopt;
}

// The hero

MiniAvatar_Main::MiniAvatar_Main(MiniGame& game) : MiniAvatar(game, avatarName, heroHp) {
  MoveTo(game.view.CurrentLanes().MainAvatarPos(0), 0);
  ChangeState(MiniAvatarState::Shot);
}

void MiniAvatar_Main::Tick(float seconds) {
  curStateTimer_ += seconds;
  if (State() == MiniAvatarState::FallDown && curStateTimer_ > fallSeconds) return ChangeState(MiniAvatarState::Shot);
  if (State() != MiniAvatarState::Shot) return;

  startBulletTime_ -= seconds;
  // The wait begins at 0, so the first tick that takes any time fires. It is set anew and not
  // added to, so a long tick still fires one bullet at most.
  if (startBulletTime_ < 0) {
    if (const auto from = ShotPoint()) game_.Fire(superBulletTime_ > 0 ? superBullet : normalBullet, *from, CurIndex());
    startBulletTime_ = game_.tables.GetFloatVal("bullet_interval");
  }
  // Reached in the Shot state only, so the time that the hero lies fallen does not use up the
  // super bullets.
  superBulletTime_ = std::max(superBulletTime_ - seconds, 0.f);
}

void MiniAvatar_Main::StartSuperBullet() { superBulletTime_ = game_.tables.GetFloatVal("super_bullet_time"); }

// The enemies

MiniAvatar_Enemy::MiniAvatar_Enemy(MiniGame& game, const MiniGameEnemyData& row, float speedRefix, Vec3 start, int lane)
    : MiniAvatar(game, row.avatarname, row.hp), enemyData(row), speed_((speedRefix + 1) * row.speed) {
  using enum MiniAvatarType;
  MoveTo(start, lane);
  look_->FaceLeft(row.size);
  if (row.avatartype == Enemy_RedSangShi) look_->Pulse({0.2f, 0, 0}, {1, 0, 0});
  if (row.avatartype == Enemy_YellowSangShi || row.avatartype == Enemy_Boss)
    look_->Pulse({0.2f, 0.2f, 0}, {1, 0.92f, 0.016f});
  ChangeState(MiniAvatarState::Run);
}

void MiniAvatar_Enemy::Tick(float seconds) {
  using enum MiniAvatarState;
  const MiniGameEnemyData& row = enemyData;
  if (State() == Run) MoveTo(GetPosition() - Vec3{speed_ * seconds, 0, 0}, CurIndex());
  // DecHp enters Dead by itself when hp reaches 0, so this catches an enemy whose row gives it no
  // hp to begin with.
  if (!IsDead() && Hp() <= 0) return ChangeState(Dead);

  // It runs on in Dead too, where NeedDestory reads it.
  curStateTimer_ += seconds;
  if (State() == Run) {
    // The timer restarts with each return to Run, so skillinterval is counted from the start of
    // that walk and not from the last cast.
    const bool hasSkill = row.skilltype != MiniSkillType::None && useSkillCount_ < row.skillcount;
    if (hasSkill && curStateTimer_ >= row.skillinterval) ChangeState(PreUseSkill);
  } else if (State() == PreUseSkill && curStateTimer_ > row.preskilltime) {
    CastSkill();
  } else if (State() == UseSkill && curStateTimer_ > row.skilltime) {
    // When UseSkill runs out the speed-up is taken back: each enemy loses its newest, and one that
    // has none keeps its speed.
    if (row.skilltype == MiniSkillType::YinBingBossSpeedUp) game_.RemoveEffectToAllEnemy();
    ChangeState(AfterUseSkill);
  } else if (State() == AfterUseSkill && curStateTimer_ > row.afterskilltime) {
    CheckChangeLayer();
    // The count of uses is compared in Run alone, so a boss that has begun to cast repeats the
    // three phases until it dies.
    ChangeState(row.avatartype == MiniAvatarType::Enemy_Boss ? PreUseSkill : Run);  // a boss never walks again
  }
}

bool MiniAvatar_Enemy::NeedDestory() const { return IsDead() && curStateTimer_ >= deathSeconds; }

void MiniAvatar_Enemy::AddSpeedUp(int gain) {
  speedUps_.push_back(gain);
  speed_ += gain;
  look_->ShowEffect(speedUpEffect, true);
}

// Undoes one AddSpeedUp. Speed 100 with gains of 30 and then 20 is 150; one call brings it back to
// 130.
void MiniAvatar_Enemy::RemoveSpeedUp() {
  if (speedUps_.empty()) return;
  speed_ -= speedUps_.back();
  speedUps_.pop_back();
  look_->ShowEffect(speedUpEffect, false);
}

void MiniAvatar_Enemy::CastSkill() {
  switch (enemyData.skilltype) {
    case MiniSkillType::CreateBullet:
      if (const auto bullet = SkillParam(0); bullet && ShotPoint()) game_.Fire(*bullet, *ShotPoint(), CurIndex());
      break;
    case MiniSkillType::SiShenBossBullet: FireVolley(); break;
    case MiniSkillType::YinBingBossSpeedUp:
      if (const auto gain = SkillParam(0)) game_.AddEffectToAllEnemy(*gain, *this);
      break;
    case MiniSkillType::None: break;
  }
  // A use is counted even if a missing parameter or shot point kept the skill from doing anything,
  // so the enemy still passes through its phases and walks on.
  ++useSkillCount_;
  ChangeState(MiniAvatarState::UseSkill);
}

/// One bullet a lane, at two distances and never all at the same, so that there is a way through.
void MiniAvatar_Enemy::FireVolley() const {
  const auto from = ShotPoint();
  const auto bullet = SkillParam(0), offsetA = SkillParam(1), offsetB = SkillParam(2);
  if (!from || !bullet || !offsetA || !offsetB) return;

  std::array<bool, Lanes::count> takesB;
  for (bool& bit : takesB) bit = Random::Range(0, 2) == 1;
  // Three equal draws would make a closed wall. If all are true the middle one becomes false, so
  // lanes 0 and 2 take offsetB and lane 1 takes offsetA.
  if (takesB[0] == takesB[1] && takesB[1] == takesB[2]) takesB[1] = !takesB[0];

  for (int lane = 0; lane < Lanes::count; ++lane) {
    const float x = from->x + (takesB[lane] ? *offsetB : *offsetA);
    // The height is counted from the lane of the shooter: from lane 2 the bullet for lane 0 starts
    // 400 lower.
    game_.Fire(*bullet, {x, from->y + (lane - CurIndex()) * Lanes::distanceOfLayer, from->z}, lane);
  }
}

void MiniAvatar_Enemy::CheckChangeLayer() {
  // The draw is from 0 to 99, so a rate of 30 passes for 0 to 29; 0 never changes lane and 100
  // always does.
  if (Random::Range(0, 100) >= enemyData.changelayerrate) return;
  // An enemy moves by one lane at most: from the middle to 0 or 2, from either of those to the
  // middle.
  const int lane = CurIndex() == Lanes::middle ? 2 * Random::Range(0, 2) : Lanes::middle;
  MoveTo({GetPosition().x, game_.view.CurrentLanes().EnemyLaunchPos(lane).y, GetPosition().z}, lane);
}

std::optional<int> MiniAvatar_Enemy::SkillParam(size_t index) const {
  if (index >= enemyData.skillparams.size()) return {};
  // A parameter that is absent is passed over in silence, one that cannot be read is logged; the
  // caller gets nothing in both cases.
  const auto number = ParseNumber<int>(enemyData.skillparams[index]);
  if (!number) LogSystem::Error("MiniGameData enemy {0}, skillparams: not a whole number", enemyData.id);
  return number;
}

}  // namespace vextor
