// The parts of the leader's page that only tell: levels and attributes of the leader and of its artifact.
#pragma once

#include "engine/ui/Node.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

/// The child that follows `first` at that distance. Where packages count their children, only the first has a name.
Node ChildFrom(const Node& first, size_t distance);

/// The child of a sheet that shows an attribute, by its place in the display order, counted from 0.
Node AttributeRowIn(const Node& sheet, size_t place);

void ShowLeaderSheet(const Node& sheet, const LeaderInfo& leader);

// For an artifact whose level the table lacks, these keep what they show.
void ShowArtifactSheet(const Node& sheet, const LeaderInfo& leader);
void ShowArtifactLevel(const Node& block, const LeaderInfo& leader);

/// The artifact's figure.
void CreateHeroWeapon(const Node& holder, const LeaderInfo& leader);

/// Into a label with an "icon" and a "title".
void ShowLightPoints(const Node& label, int64_t points);

}  // namespace vextor
