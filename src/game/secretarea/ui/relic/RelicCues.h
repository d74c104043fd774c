// What the cabinet's panels show when a relic has been raised or recharged, as lists of cues.
#pragma once

#include <array>
#include <span>
#include <string_view>

namespace vextor {

struct RelicCue {
  enum class Kind {
    Pause,
    Effect,       ///< names: the holder, and the effect; without one the holder is emptied
    Sound,        ///< names: the sound
    Stir,         ///< the panel's figure moves once
    PlaceTrails,  ///< names: the effect of each trail, which waits at the money
    Fly,          ///< names: the trail, which takes `seconds` to the relic
    HideRelic,
    ShowRelic,
    Redraw,  ///< the new values
  };

  Kind kind;
  std::array<std::string_view, 3> names{};
  float seconds = 0;
};

/// The holders of the coins' trails.
inline constexpr std::array<std::string_view, 3> relicTrails{"posTrail", "posNumber2", "posNumber3"};

std::span<const RelicCue> LevelUpCues();
std::span<const RelicCue> RechargeCues();

}  // namespace vextor
