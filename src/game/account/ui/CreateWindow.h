// The popup in which a new player names their role. It ends with the login mode, once the server lets the role in.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

class CreateWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override { AskForName(); }
  void AskForName();
  void Commit();
};

}  // namespace vextor
