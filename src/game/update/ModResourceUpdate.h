// The first mode of every start: shows the update screen, then finishes the start-up and goes on to the login.
#pragma once

#include "framework/modes/IMod.h"
#include "game/update/ui/ResUpdateWindow.h"

namespace vextor {

class ModResourceUpdate : public IMod {
 public:
  void Init(const EventArgs&) override;

 private:
  void OnLogoFinish();
  void OnUpdateFinish();

  std::optional<ResUpdateWindow> window_;
};

}  // namespace vextor
