// One game of the shooter, from the first wave to its end. It knows no scene: all that is seen goes through its view.
#pragma once

#include <list>

#include "game/shooter/EnemyLauncher.h"
#include "game/shooter/MiniAvatar.h"
#include "game/shooter/MiniBullet.h"

namespace vextor {

enum class MiniGameStatus { GameRuning, GameWin, GameLoss, GameEnd };

class MiniGame {
 public:
  MiniGame(const MiniGameDataSet& tables, ShooterView& view);
  MiniGame(const MiniGame&) = delete;

  /// A frame. Once the game is decided no new enemies come, and two seconds later the view is told.
  void Tick(float seconds);

  void TryMoveUp() { TryMoveTo(mainAvatar.CurIndex() + 1); }
  void TryMoveDown() { TryMoveTo(mainAvatar.CurIndex() - 1); }

  MiniGameStatus State() const { return state_; }
  int TotalScore() const { return totalScore_; }

  // For the fighters.
  /// Nothing, if the table lacks that bullet or gives it no asset.
  void Fire(int bulletId, Vec3 from, int lane);
  void AddEffectToAllEnemy(int speedUp, const MiniAvatar_Enemy& except);
  void RemoveEffectToAllEnemy();

  const MiniGameDataSet& tables;
  ShooterView& view;

  // The oldest first.
  MiniAvatar_Main mainAvatar;
  std::list<MiniAvatar_Enemy> enemyList;
  std::list<MiniBullet> bulletList;
  std::list<MiniBomb> bombList;

 private:
  void TryMoveTo(int lane);
  void TickBullets(float seconds);
  void TickBombs(float seconds);
  bool TickEnemies(float seconds);
  void CountDeath(MiniAvatar_Enemy& enemy);
  void AddScore(int64_t score);
  void KillAllEnemy();
  void Win();
  void OnGameEnd(bool won);

  const float bulletOutOfView_;
  std::vector<EnemyLauncher> enemyLauncher_;
  MiniGameStatus state_ = MiniGameStatus::GameRuning;
  float endTime_ = 0;  // seconds since it was decided
  int totalScore_ = 0;
};

}  // namespace vextor
