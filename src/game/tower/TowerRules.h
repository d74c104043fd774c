// How the tower's floors ("stages") are grouped, and what may be done on one.
#pragma once

#include <optional>
#include <string_view>

#include "game/common/Refusal.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

class ServerInfiniteTowerData;

inline constexpr int OneLayerStageCount = 10;

/// Layers count from 1; a stage beyond the last is in the last.
int StageToLayer(int stage);
int MaxLayer();
/// The lowest stage that has a hard fight.
int FirstHardStage();

/// Where the climb goes on: the last stage, once all are cleared.
int NextStage(const ServerInfiniteTowerData& tower, InfiniteTowerDifficulty difficulty);

/// The key of the text that says why the selected stage cannot be fought; empty if it can. The request names no
/// stage, so only the next one of a difficulty may pass.
Refusal WhyNoFight(const ServerInfiniteTowerData& tower, InfiniteTowerDifficulty difficulty);

/// The stage whose statistics stand for this one: itself if it has a reward, else the next tenth.
int StrategyStageOf(int stage);

/// Where the list of rewards begins when that row, from 0, is the first to claim. None: it stays.
std::optional<int> RewardScrollRow(int firstToClaim, int rowCount);

}  // namespace vextor
