// Loads what a fighter will show while the loading screen still covers the field.
#pragma once

namespace vextor {

struct BattleHeroInfo;

/// Its template and figure, and the sounds, effects and projectiles that the timelines of its skills name. They stay
/// until the mode is switched.
void PreloadFighter(const BattleHeroInfo& hero);

}  // namespace vextor
