// Automatic play, speed and skipping each come with a level of the story.
#pragma once

#include <optional>

namespace vextor {

struct ControlUnlock {
  enum class Look { AsItIs, Unlocked, Parked };

  bool operator==(const ControlUnlock&) const = default;

  std::optional<bool> usable;  ///< none: as it was
  Look look = Look::AsItIs;
  bool taught = false;  ///< this is the wave that introduces it
};

/// Of the control that comes with `unlockLevel`, in a wave of the level `levelId`.
ControlUnlock UnlockOfControl(int unlockLevel, int levelId, int stage);

}  // namespace vextor
