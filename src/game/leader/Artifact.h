// A leader's artifact ("fabao"): what it adds, and what it gains by eating equipment.
#pragma once

#include <span>

#include "game/bag/ServerEquipData.h"
#include "game/common/LevelProjection.h"
#include "game/leader/LeaderRecords.h"
#include "game/unit/PropertyManageCtrl.h"

namespace vextor {

/// Whether the player's level lets them at it.
bool IsArtifactOpen();

/// Of the level that it has; null when the table does not say.
const LeaderFabaoProperty* ArtifactRowOf(const LeaderInfo& leader);
bool IsArtifactAtMaxLevel(const LeaderInfo& leader);

struct SacrificeYield {
  /// A piece without a row for its star and quality yields nothing.
  static SacrificeYield Of(std::span<const EquipPtr> pieces);

  int64_t exp = 0, lightPoints = 0;
};

/// Only the table's end stops it: neither the artifact's highest level nor the leader's own.
LevelProjection ProjectArtifact(const LeaderInfo& leader, int64_t gain);

/// The levels that it would gain, in per cent: 135 is one level and 35% of the next.
int64_t ArtifactGainPercent(const LeaderInfo& leader, int64_t gain);

/// Whether it has reached the leader's level, or would.
bool ArtifactReachesLeader(const LeaderInfo& leader, int64_t gain);

/// What its bar shows of `exp`: whole per cents of `needed`, and no more than all.
double ArtifactBarValue(int64_t exp, int needed);

/// An attribute as a page lists it.
struct AttributeWithBonus {
  std::string name, base;
  std::string bonus;  ///< empty without one
};

/// The leader's own, in display order.
std::vector<AttributeWithBonus> LeaderAttributes(const HeroAttr& attr);
/// What the artifact adds, with what the leader's bonus holds beyond that; of a rate, the whole bonus.
std::vector<AttributeWithBonus> ArtifactAttributes(const HeroAttr& attr, const LeaderFabaoProperty& artifact);

}  // namespace vextor
