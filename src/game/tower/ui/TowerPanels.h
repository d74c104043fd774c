// The parts of the tower's page beside its list: the selected floor, the rewards, and how others have climbed.
#pragma once

#include "engine/ui/Widget.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

struct InfiniteTowerLevelData;

class TowerStageDetail : public Widget {
 public:
  void RefreshStageDetail(const InfiniteTowerLevelData& floor) const;
  /// The stamp and the sound for a floor that has just been won, by its state.
  void PlayCleared(std::string_view state) const;
  void ClearEffects() const;

 private:
  void OnInit() override;
  /// The side of the tower whose fight is the next one comes to life.
  void PlayChangeLayerAnim(InfiniteTowerDifficulty side) const;
};

class TowerRewardPanel : public Widget {
 public:
  void RefreshTowerRewardsMsg() const;
};

class TowerStrategyPanel : public Widget {
 public:
  void AskFor(int stage);
  /// The answer has come.
  void RefreshStrategyInfiniteTower() const;

 private:
  void OnInit() override;
  void RefreshEnemyInfo() const;
  void RefreshStatisticsHeroes() const;

  int stage_ = 10;
};

}  // namespace vextor
