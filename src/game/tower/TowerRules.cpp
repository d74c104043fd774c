#include "game/tower/TowerRules.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerTables.h"

namespace vextor {

int StageToLayer(int stage) {
  return (std::clamp(stage, 0, ServerInfiniteTowerData::MaxStageCount()) + OneLayerStageCount - 1) / OneLayerStageCount;
}

int MaxLayer() { return StageToLayer(ServerInfiniteTowerData::MaxStageCount()); }

int FirstHardStage() { return ConstantDataTool::GetIntVal("Infinitetower_hard_stage"); }

int NextStage(const ServerInfiniteTowerData& tower, InfiniteTowerDifficulty difficulty) {
  return std::min(difficulty == ITD_HARD ? tower.HardStage : tower.EasyStage, tower.MaxStageCount());
}

Refusal WhyNoFight(const ServerInfiniteTowerData& tower, InfiniteTowerDifficulty difficulty) {
  const int stage = tower.CurSelectStage, next = difficulty == ITD_HARD ? tower.HardStage : tower.EasyStage;
  if (stage > tower.EasyStage || stage > next) return "FRONT_STAGE_LOCK";
  return stage < next ? "REPEATED_CHALLENGES" : "";
}

int StrategyStageOf(int stage) {
  const auto* floor = Table<InfiniteTowerDataSet>().GetInfiniteTowerInfo(stage);
  if (floor && floor->viplevel != 1) stage += OneLayerStageCount - stage % OneLayerStageCount;
  return std::min(stage, ServerInfiniteTowerData::MaxStageCount());
}

std::optional<int> RewardScrollRow(int firstToClaim, int rowCount) {
  constexpr int rowsInView = 4;
  if (firstToClaim < rowsInView) return std::nullopt;
  return firstToClaim + 1 + rowsInView < rowCount ? firstToClaim + 1 : rowCount - 2;
}

}  // namespace vextor
