// What the popups of a search are opened with. `mapName` is a picture in the folder "SearchGods/".
#pragma once

#include <string>

#include "engine/Signal.h"

namespace vextor {

struct SearchNewRegionData {
  std::string levelName;
  std::string mapName;
  std::string weatherUrl;  ///< the address of its icon
  int stage = 0;
};

struct SearchEndData {
  std::string levelName;
  std::string mapName;
  float progress = 0;  ///< from 0 to 1
  bool isAllComplete = false;
  Action closeCB;  ///< once, however the player closes the summary
  int stage = 0;
};

}  // namespace vextor
