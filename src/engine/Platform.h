// All the services of the engine, made and destroyed in their order. Each is reached through its own Instance().
#pragma once

#include <memory>

#include "engine/Geometry.h"
#include "engine/files/Files.h"

namespace vextor {

struct PlatformOptions {
  Folders folders;
  bool headless = true;  ///< no window and no loudspeaker, and time is simulated
  Vec2 screenSize{1280, 720};
  std::string title;
};

class Platform {
 public:
  explicit Platform(const PlatformOptions& options);
  ~Platform();

 private:
  struct Services;
  std::unique_ptr<Services> services_;
};

}  // namespace vextor
