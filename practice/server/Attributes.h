// What a unit fights with: the attributes that its pages show, reckoned by the tables from all that it has grown by.
#pragma once

#include <span>

#include "game/hero/HeroRecords.h"

namespace vextor {

struct GodBeastInfo;
struct HalidomData;
struct LeaderInfo;

}  // namespace vextor

namespace vextor::practice {

// A wound that is carried from fight to fight stays as it is.

/// By its level, points, artifact and talents.
void ReckonAttributes(LeaderInfo& leader);
/// By its level and its parts.
void ReckonAttributes(GodBeastInfo& beast);
/// By its level and stars, the steps of its awakening, and what it wears.
void ReckonAttributes(HeroInfo& hero);

/// For one run through the secret area. A curse takes where a relic gives.
void AddRelics(HeroAttr& attr, std::span<const HalidomData> relics);

}  // namespace vextor::practice
