// A notice that is to scroll across the screen: the argument of ShowNewMarquee.
#pragma once

#include <string>

namespace vextor {

struct MarqueeArgs {
  std::string content;
  int priority = 1;     ///< the smaller is shown first
  int minutes = 0;      ///< over which its showings are spread
  int repeatCount = 1;  ///< showings in all
};

}  // namespace vextor
