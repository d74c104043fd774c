// The way back from a hero's trial battle to the page that offered it; that page gets it as its arguments.
#pragma once

#include <string>
#include <vector>

#include "framework/windows/WindowPage.h"

namespace vextor {

struct TestStagegMsg {
  WindowPage Form = WindowPage::Null;
  std::vector<std::string> btnsCall;  ///< children of the page's content
  int64_t heroGuid = 0;
  int heroConfig = 0;
  bool isImmediate = true;  ///< pressed as soon as the page opens; else the page does it when it is ready
};

}  // namespace vextor
