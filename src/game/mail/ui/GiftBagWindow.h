// Where a gift code is typed and redeemed.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

class GiftBagWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;
  void OnTyped();
  void Empty();

  std::string accepted_;  // what the field goes back to after a wrong character
};

}  // namespace vextor
