// The plots' tables against the player's progress.
#pragma once

#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/common/Refusal.h"

namespace vextor {

/// A step's `storytype`.
enum class PlotStep { None, Dialog, Battle, Tip, Transfer, Options, Ending };

/// Null for a plot that the player has never begun.
BiographyPtr ProgressOf(int plotId);

/// It may be the biography of a hero whom the player has never had.
Refusal WhyLocked(const PlotMainDataTable& plot);

/// Below 0 when `a` comes first: the plots that the player can open, then by `sort`. Scripts may replace it.
int OrderByAsc(const PlotMainDataTable& a, const PlotMainDataTable& b);

/// Those of a PlotInstanceType, in the order in which they are listed.
std::vector<const PlotMainDataTable*> PlotsOfType(int type);

int64_t PlotPercent(const PlotMainDataTable& plot, int64_t points);
bool PlotRewardWaits(const PlotMainDataTable& plot);

/// Whether a run has been played to its end. Until then there is no map to see and nothing to skip.
bool HasPlotHistory(int plotId);

/// An earlier run has shown it, and it asks nothing of the player.
bool MayBeSkipped(const PlotStoryInfoDataTable& step, const ServerBiographyData& story);

// The looks on a plot's map, as the pages of their controllers "state".
enum class PointLook { Finished, Locked, Current, Last };
enum class LineLook { Finished, Locked, Current };

PointLook LookOfPoint(const ServerBiographyData& story, int point);
/// A piece of line may serve several ways; `soFar` is what the others have made of it.
LineLook LookOfLine(const ServerBiographyData& story, int from, int to, LineLook soFar);

}  // namespace vextor
