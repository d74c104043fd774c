// What comes before the client itself is started: the splash pictures of the edition, or why it cannot start.
#pragma once

#include "engine/ui/Window.h"
#include "framework/SystemConfig.h"

namespace vextor {

class LogoScene : public Window {
 public:
  static constexpr float pause = 1, duration = 1.5f;  ///< seconds before the first picture, and for each
  static constexpr float permissionPatience = 5;      ///< seconds for the player to permit reading the storage

  using LoadSettings = std::function<Result<SystemConfig>()>;

  /// Shows itself. `loadMainScene` is called when the last picture has gone, and may destroy the scene. Without
  /// readable settings the scene stays, with a message.
  LogoScene(LoadSettings loadSettings, Action loadMainScene);

 private:
  Routine Run(LoadSettings loadSettings, Action loadMainScene);
  Routine ShowSplashes(LocationType edition);

  Lifetime life_;
};

}  // namespace vextor
