// The popups that explain the game, and the records that they are opened with.
#pragma once

#include <string>

#include "engine/Signal.h"

namespace vextor {

struct HelpWindowArgs {
  std::string page;  ///< the `path` of the help row to show first: "Hero", "Adventure", "adventureTower" ...
};
void OpenHelpWindow(std::string page);

struct ExplainTipWindowArg {
  std::string desId;  ///< the key of a text
};
void ShowExplainWindow(std::string desId);

/// Of the popup that leafs through pictures.
struct PicExplainWindowArgs {
  std::vector<std::string> contentString;  ///< for each page "<id of its title>,<name of its picture>"
  Action closed;                           ///< lets a guide go on
};

}  // namespace vextor
