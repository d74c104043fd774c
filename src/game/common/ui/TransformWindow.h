// A bare loading picture, for scripts that cover something of their own. They play its transition "start" and close it.
#pragma once

#include "framework/windows/SmartResWindow.h"

namespace vextor {

class TransformWindow : public SmartResWindow {
  void OnInit() override {
    AddPackage("UIRes/TransformWindow");
    Content("LoadingWindow");
  }
};

}  // namespace vextor
