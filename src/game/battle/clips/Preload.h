// Loads what a battle will show while the loading screen still covers the field.
#pragma once

#include "engine/time/Routine.h"

namespace vextor {

struct GameBattle_Init;

/// The background, the fighters of all waves, and the sounds, effects and projectiles that the timelines of their
/// skills name. Whatever has pictures is decoded beside the main thread. It all stays until the mode is switched.
Routine PreloadBattle(const GameBattle_Init& start, int backGroundId);

}  // namespace vextor
