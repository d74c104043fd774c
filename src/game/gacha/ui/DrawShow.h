// What the page of draws and its results show alike.
#pragma once

#include <array>

#include "engine/ui/Node.h"

namespace vextor {

struct HeroMainTableData;
struct rewardsdata;

/// The effect of each hero quality.
inline constexpr std::array<std::string_view, 8> EFFECT_RES{"",         "",          "",           "chouka_N",
                                                            "chouka_R", "chouka_SR", "chouka_SSR", "chouka_UR"};

/// A quality without an effect leaves the holder as it is.
void ShowQualityEffect(const Node& holder, int quality);

/// The holder keeps its figure from hero to hero. False, and nothing is shown, for a hero who has none.
bool ShowDrawnFigure(const Node& holder, const HeroMainTableData& hero);

/// Turns the controllers "colorQuality" and, if there is one, "IsSpHero".
void ShowRarity(const Node& ui, const HeroMainTableData& hero);

/// An empty row for a hero that the table lacks.
const HeroMainTableData& RowOfDrawn(int heroId);

/// The time that a spark needs between a hero and the fan.
inline constexpr float sparkFlight = 0.5f;
void FlySpark(const Node& spark, Vec2 from, Vec2 to);

/// Over the result, if the draw's reward has a `normal` part.
void ShowPortraitsOf(const rewardsdata& reward);

}  // namespace vextor
