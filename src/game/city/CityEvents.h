// What the city tells whoever takes part in it, what the tutorials tell the city and the mode map, and what the map
// tells the pages that it opens.
#pragma once

#include <string>

#include "framework/event/MessageDefine.h"

namespace vextor {

inline constexpr MessageDefine OnCityEntered{1031};  ///< the entrance is over; with the page's content, a Node
inline constexpr MessageDefine OnCityLeft{1032};

struct GuideScrollMainCityArgs {
  float per = 0;  ///< 0 is the left end, 1 the right
};

struct GuideScrollMainMapArgs {
  std::string dir;  ///< "left" or "right"
};

/// Opens the challenge or the awakening page at the kind that the window manager remembers.
struct ResumeInstanceArgs {};

}  // namespace vextor
