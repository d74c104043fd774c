// A small world to run in: the whole client on the practice content, with a server in the same process.
#pragma once

#include "engine/Platform.h"
#include "framework/GameEngine.h"
#include "practice/server/PracticeServer.h"

namespace vextor::practice {

struct WorldOptions {
  bool headless = true;
  Vec2 screenSize{1280, 720};
  Path content;  ///< the package folder; empty: practice/content
  Path player;   ///< the persistent folder; empty: a fresh one that ends with the world
  std::function<void(SystemConfig&)> adjustSettings;
};

class PracticeWorld {
 public:
  /// Everything but the client itself, so that the server can be prepared before the first connection.
  explicit PracticeWorld(WorldOptions options = {});

  /// The practice folder of the checkout that this program was built in.
  static Path Folder();

  /// The content's, with the address of the practice server.
  Result<SystemConfig> Settings() const;

  [[nodiscard]] Result<> StartClient();

  /// As if the application had been closed. The player's folder and the server stay.
  void StopClient() { engine_.reset(); }

  PracticeServer& Server() { return server_; }

  Client client;

 private:
  WorldOptions options_;
  ScratchFolder scratch_;
  const Path player_;
  const LastingFolder temporary_{player_ / "temporary"};
  Platform platform_;
  PracticeServer server_;
  std::optional<GameEngine> engine_;
};

}  // namespace vextor::practice
