/*
 * Decides from story progress whether a battle control can be used, how it looks and whether this
 * wave introduces it.
 */
#include "game/battle/ControlUnlock.h"

#include "game/player/ServerDataManager.h"
#include "game/story/ServerSceneData.h"

namespace vextor {

ControlUnlock UnlockOfControl(int unlockLevel, int levelId, int stage) {
  using enum ControlUnlock::Look;
  const ServerSceneData& scenes = Mirror<ServerSceneData>();
  const bool inLevel = levelId == unlockLevel, inFirstWave = inLevel && stage <= 1;
  if (scenes.LevelIsLock(unlockLevel) != LevelLock::Open)
    return {.usable = inFirstWave ? std::optional(true) : std::nullopt, .look = Parked, .taught = inFirstWave};
  if (scenes.LevelIsFinish(unlockLevel)) return {.usable = true, .look = Unlocked};
  if (inFirstWave) return {.usable = true, .taught = true};
  // Left here is a level open but unfinished: its second wave shows the control unlocked, while
  // another level parks it.
  return {.usable = inLevel, .look = inLevel ? Unlocked : Parked};
}

}  // namespace vextor
