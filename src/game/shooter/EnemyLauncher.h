// Sends the enemies into one lane. The middle one also runs the waves and their bosses; the others stay on the first.
#pragma once

#include "game/shooter/Lanes.h"
#include "game/shooter/ShooterTables.h"

namespace vextor {

class MiniGame;

class EnemyLauncher {
 public:
  /// Begins the first wave. Without one it launches nothing.
  EnemyLauncher(MiniGame& game, int lane);

  void Tick(float seconds);
  /// Sends the enemy and the boss that are due.
  void Launch();

  bool IsMainIndex() const { return launcherIndex_ == Lanes::middle; }
  /// False if the present wave is the last, which then goes on.
  bool ChangeNewWave();

 private:
  void OnChangeWave();
  void RandomCreateInterval();
  int RandomEnemyId() const;
  void CreateEnemyById(int id) const;

  MiniGame& game_;
  const int launcherIndex_;
  const Vec3 startPos_;
  const MiniGameEnemyWaveData* curWaveData_;
  float totalTime_ = 0;  // seconds of this wave
  float interval_ = 1, sinceLastEnemy_ = 0;
  bool needCreateEnemy_ = false, needCreateBoss_ = false;
};

}  // namespace vextor
