// The base of the developers' own windows: above all others, unknown to the window manager, and there in every mode.
#pragma once

#include "engine/ui/Window.h"
#include "framework/windows/SmartResWindow.h"
#include "framework/windows/UIPackages.h"

namespace vextor {

class ToolWindow : public Window {
 protected:
  explicit ToolWindow(std::string_view item) : package_(UIPackages::Instance().AddPackage("UIRes/DebugTools")) {
    Content("DebugTools", item);
    frame.Order(SortingOrder::waiting + 1);
  }

 private:
  PackageUse package_;
};

}  // namespace vextor
