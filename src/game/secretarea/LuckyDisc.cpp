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
  Tuning read;
  if (const int acce = ConstantDataTool::GetIntVal("secretarea_turn_acceleration"); acce > 0) read.acce = acce;
  if (const float time = ConstantDataTool::GetFloatVal("secretarea_turn_acce_time"); time > 0) read.acceTime = time;
  read.runTime = ConstantDataTool::GetFloatVal("secretarea_turn_mid_time");
  read.deceRound = ConstantDataTool::GetFloatVal("secretarea_turn_dece_round");
  return read;
}

void LuckyDisc::ChangeState(ETableState state) {
  constexpr float turnsToGo = 3;
  state_ = state;
  if (state == ETableState::Acceing) motion.speed = motion.counter = 0;
  if (state == ETableState::PreDeceing)
    motion.target = (std::trunc(motion.rotation / wholeTurn) + turnsToGo) * wholeTurn + LandingAngle(sector_());
  if (state == ETableState::Deceing)
    motion.speedRate = motion.target > motion.rotation ? motion.speed / (motion.target - motion.rotation) : 0;
}

void LuckyDisc::Reset() {
  state_ = ETableState::Ready;
  motion = {};
}

float LuckyDisc::BrakesAt() const { return motion.target - wholeTurn; }

bool LuckyDisc::Advance(float seconds) {
  using enum ETableState;
  switch (state_) {
    case Ready:
    case Stop: break;
    case Acceing:
      motion.speed += tuning.acce * seconds;
      Turn(seconds);
      if (motion.counter < tuning.acceTime) break;
      motion.counter -= tuning.acceTime;
      ChangeState(Runing);
      break;
    case Runing:
      Turn(seconds);
      if (motion.counter >= tuning.runTime) ChangeState(PreDeceing);
      break;
    case PreDeceing:
      Turn(seconds);
      if (motion.rotation >= BrakesAt()) ChangeState(Deceing);
      break;
    case Deceing: return SlowDown(seconds);
  }
  return false;
}

void LuckyDisc::Turn(float seconds) {
  motion.counter += seconds;
  motion.rotation += discStepsPerSecond * seconds * motion.speed;
}

bool LuckyDisc::SlowDown(float seconds) {
  constexpr float closeEnough = 0.03f, leastStep = 0.05f;
  const float left = motion.target - motion.rotation;
  if (left < closeEnough) {
    motion.rotation = motion.target;
    ChangeState(ETableState::Stop);
    return true;
  }
  const float urge = std::pow((wholeTurn - left) / wholeTurn + 1, tuning.deceRound);
  motion.rotation +=
      std::max(leastStep, std::min(motion.speed, urge * discStepsPerSecond * seconds * left * motion.speedRate));
  return false;
}

}  // namespace vextor
