// The player's own card, and the device's settings, each of which is saved once the finger has lifted.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

class PersonalWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;
  void SetData(const EventArgs&) override;

  void BindPublisherButtons() const;
  void BindSettings() const;
  void ShowGrowth();
};

}  // namespace vextor
