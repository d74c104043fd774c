#include "game/secretarea/LuckyDisc.h"

#include <algorithm>
#include <cmath>

#include "engine/Random.h"
#include "framework/tables/ConstantDataTool.h"

namespace vextor {
namespace {

constexpr float wholeTurn = 360, discStepsPerSecond = 60;

/// Backwards to the sector's middle, give or take so much that the pointer never stands on an edge.
float LandingAngle(const std::vector<int>& sector) {
  constexpr float spread = 0.8f;
  if (sector.size() < 2) return 0;
  const float from = sector[0], to = sector[1], leeway = std::abs(to - from) * spread / 2;
  return -std::fmod((from + to) / 2 + Random::Range(-leeway, leeway), wholeTurn);
}

}  // namespace

LuckyDisc::Tuning LuckyDisc::Tuning::Read() {
  Tuning tuning;
  if (const int acce = ConstantDataTool::GetIntVal("secretarea_turn_acceleration"); acce > 0) tuning.acce = acce;
  if (const float time = ConstantDataTool::GetFloatVal("secretarea_turn_acce_time"); time > 0) tuning.acceTime = time;
  tuning.runTime = ConstantDataTool::GetFloatVal("secretarea_turn_mid_time");
  tuning.deceRound = ConstantDataTool::GetFloatVal("secretarea_turn_dece_round");
  return tuning;
}

void LuckyDisc::ChangeState(ETableState state) {
  constexpr float turnsToGo = 3;
  state_ = state;
  if (state == ETableState::Acceing) speed_ = counter_ = 0;
  if (state == ETableState::PreDeceing)
    target_ = (std::trunc(rotation_ / wholeTurn) + turnsToGo) * wholeTurn + LandingAngle(sector_());
  if (state == ETableState::Deceing) speedRate_ = target_ > rotation_ ? speed_ / (target_ - rotation_) : 0;
}

void LuckyDisc::Reset() {
  state_ = ETableState::Ready;
  rotation_ = target_ = speed_ = speedRate_ = counter_ = 0;
}

bool LuckyDisc::Advance(float seconds) {
  using enum ETableState;
  switch (state_) {
    case Ready:
    case Stop: break;
    case Acceing:
      speed_ += tuning_.acce * seconds;
      Turn(seconds);
      if (counter_ < tuning_.acceTime) break;
      counter_ -= tuning_.acceTime;
      ChangeState(Runing);
      break;
    case Runing:
      Turn(seconds);
      if (counter_ >= tuning_.runTime) ChangeState(PreDeceing);
      break;
    case PreDeceing:
      Turn(seconds);
      if (rotation_ >= target_ - wholeTurn) ChangeState(Deceing);
      break;
    case Deceing: return SlowDown(seconds);
  }
  return false;
}

void LuckyDisc::Turn(float seconds) {
  counter_ += seconds;
  rotation_ += discStepsPerSecond * seconds * speed_;
}

bool LuckyDisc::SlowDown(float seconds) {
  constexpr float closeEnough = 0.03f, leastStep = 0.05f;
  const float left = target_ - rotation_;
  if (left < closeEnough) {
    rotation_ = target_;
    ChangeState(ETableState::Stop);
    return true;
  }
  const float urge = std::pow((wholeTurn - left) / wholeTurn + 1, tuning_.deceRound);
  rotation_ += std::max(leastStep, std::min(speed_, urge * discStepsPerSecond * seconds * left * speedRate_));
  return false;
}

}  // namespace vextor
