// What the help browser is opened with.
#pragma once

#include <string>

namespace vextor {

struct HelpWindowArgs {
  std::string page;  ///< the `path` of the help row to show first
};

}  // namespace vextor
