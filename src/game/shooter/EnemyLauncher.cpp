/*
 * Times and draws the enemies of one lane from the table row of the present wave. MiniGame calls
 * Tick and then Launch in the same frame: Tick marks what is due, Launch creates it in the game's
 * enemyList. Between the two the game may move the middle launcher to its next wave, and then what
 * was marked is drawn from the new row.
 */
#include "game/shooter/EnemyLauncher.h"

#include "engine/Capped.h"
#include "engine/LogSystem.h"
#include "engine/Random.h"
#include "game/shooter/MiniGame.h"

namespace vextor {

EnemyLauncher::EnemyLauncher(MiniGame& game, int lane)
    : game_(game),
      launcherIndex_(lane),
      startPos_(game.view.CurrentLanes().EnemyLaunchPos(lane)),
      curWaveData_(game.tables.GetMiniEnemyWaveData(1)) {
  if (curWaveData_) {
    OnChangeWave();
  } else if (IsMainIndex()) {
    LogSystem::Error("MiniGameData has no wave 1");
  }
}

void EnemyLauncher::Tick(float seconds) {
  if (!curWaveData_) return;
  totalTime_ += seconds;
  // On the last wave the change fails and totalTime_ is not reset, so it is tried again at each
  // tick while the wave goes on.
  if (IsMainIndex() && curWaveData_->boss < 1 && totalTime_ > curWaveData_->effectsec) ChangeNewWave();
  sinceLastEnemy_ += seconds;
  needCreateEnemy_ = sinceLastEnemy_ > interval_;
}

void EnemyLauncher::Launch() {
  // Without a wave Tick returns before it can set this flag, so curWaveData_ is not null in here.
  if (std::exchange(needCreateEnemy_, false)) {
    sinceLastEnemy_ = 0;
    RandomCreateInterval();
    CreateEnemyById(RandomEnemyId());
  }
  if (std::exchange(needCreateBoss_, false)) CreateEnemyById(curWaveData_->boss);
}

bool EnemyLauncher::ChangeNewWave() {
  const MiniGameEnemyWaveData* next = game_.tables.GetMiniEnemyWaveData(curWaveData_->id + 1);
  if (!next) return false;
  curWaveData_ = next;
  totalTime_ = 0;
  OnChangeWave();
  return true;
}

void EnemyLauncher::OnChangeWave() {
  RandomCreateInterval();
  if (!IsMainIndex()) return;
  game_.view.ShowWave(curWaveData_->description);
  needCreateBoss_ = curWaveData_->boss >= 1;
}

void EnemyLauncher::RandomCreateInterval() {
  interval_ = Random::Range(curWaveData_->intervaldown, curWaveData_->intervalup);
}

/// By weight; 0 when no enemy has any.
int EnemyLauncher::RandomEnemyId() const {
  const std::vector<int>& rate = curWaveData_->enemyrate;
  int64_t total = 0;
  for (size_t weight = 1; weight < rate.size(); weight += 2) total += rate[weight];
  // With {5, 30, 7, 70} the total is 100. A draw of 45 leaves 15 after enemy 5 and falls below 0
  // at enemy 7, which is chosen.
  int64_t draw = Random::Range(0, CappedInt(std::max<int64_t>(total, 0)));
  for (size_t weight = 1; weight < rate.size(); weight += 2) {
    draw -= rate[weight];
    if (draw < 0) return rate[weight - 1];
  }
  return 0;
}

void EnemyLauncher::CreateEnemyById(int id) const {
  if (const MiniGameEnemyData* row = game_.tables.GetMiniEnemyData(id))
    game_.enemyList.emplace_back(game_, *row, curWaveData_->speedrefix, startPos_, launcherIndex_);
}

}  // namespace vextor
