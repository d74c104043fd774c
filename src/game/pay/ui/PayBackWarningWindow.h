// What the server will pay back for earlier recharges, and the button that claims it.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/pay/ServerMonthCard.h"

namespace vextor {

class PayBackWarningWindow : public EnforceWindowOf<PayBackWarningWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
