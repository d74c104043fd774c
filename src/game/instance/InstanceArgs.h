// What the events and windows of the activity instances are given.
#pragma once

#include <string>
#include <vector>

#include "engine/Signal.h"

namespace vextor {

struct ActivityInstanceWindowArgs {
  int instanceId = 0;  ///< whose card is open: a plot instance's id, any other's level group; 0 for none
};

struct ActivityInstanceSkinShopArgs {
  int currencyId = 0;
  int activityId = 0;  ///< whose exchanges are listed
  Action closeCallBack;
};

/// Opens the comic of a skin instance.
struct ActivityInstancePlotWindowArgs {
  int instanceId = 0;
};

struct ActivityInstanceTipWindowArgs {
  std::string tip;
  Action cb;  ///< when the player has closed it
};

}  // namespace vextor
