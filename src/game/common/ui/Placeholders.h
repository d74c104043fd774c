// What a number opens while no subject has a window for it: its name, and the way back.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"

namespace vextor {

class PlaceholderPage : public PageWindow {
  void OnInit() override {
    Content("Placeholder", "Page");
    ui["Name"].Text(Name());
    ui["BtnClose"].Click([this] { Close(); });
  }
};

class PlaceholderPopup : public EnforceWindow {
  void OnInit() override {
    Content("Placeholder", "Popup");
    ui["Name"].Text(Name());
    ui["BtnClose"].Click([this] { Close(); });
  }
  void OnShown() override { OpenAnim(); }
};

}  // namespace vextor
