// The splash pictures of the edition, shown before the client itself is started.
#pragma once

#include "engine/ui/Window.h"
#include "framework/SystemConfig.h"

namespace vextor {

class LogoScene : public Window {
 public:
  static constexpr float pause = 1, duration = 1.5f;  ///< seconds before the first picture, and for each

  /// Shows itself. `loadMainScene` is called when the last picture has gone, and may destroy the scene.
  LogoScene(LocationType edition, Action loadMainScene);

 private:
  Routine Run(LocationType edition, Action loadMainScene);

  Lifetime life_;
};

}  // namespace vextor
