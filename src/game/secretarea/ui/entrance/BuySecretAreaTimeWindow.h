// What one more entry into the secret area costs. It is opened with an IntArg: the entries that are left.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

class BuySecretAreaTimeWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& args) override;
};

}  // namespace vextor
