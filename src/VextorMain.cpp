// The client as players get it: the three layers, and nothing of the practice world (docs/network.md).
#include <iostream>

#include "engine/Platform.h"
#include "framework/GameEngine.h"
#include "game/Game.h"
#include "game/update/ui/LogoScene.h"

namespace vextor {
namespace {

/// Throws std::runtime_error when no window can be opened.
Result<> RunGame(const Path& content, const Path& player) {
  Client client;
  const LastingFolder temporary(player / "temporary");
  const Platform platform({.folders = {.package = content, .persistent = player, .temporary = temporary},
                           .headless = false,
                           .title = "Vextor"});
  AddGame(client);

  std::optional<GameEngine> engine;
  const LogoScene logo(SystemConfig::Load, [&] {
    engine.emplace(client, SystemConfig::Load().value());
    const std::string& host = engine->loginURL.empty() ? engine->loginIp : engine->loginURL;
    std::clog << Format("login server: {0} port {1}\n", host, engine->loginPort);
  });
  Loop::Instance().Run();
  const auto settings = SystemConfig::Load();
  return settings ? Result<>() : settings.error();
}

}  // namespace
}  // namespace vextor

int main(int count, char** words) {
  constexpr int cannotStart = 2;
  const auto refuse = [](std::string_view reason) {
    std::cerr << "vextor: " << reason << '\n';
    return cannotStart;
  };
  if (count != 3) return refuse("give the folder of the content, and one for the player's settings and saves");
  if (std::error_code unreadable; !std::filesystem::is_directory(words[1], unreadable)) {
    return refuse(vextor::Format("{0} is not a folder", words[1]));
  }
  if (vextor::IsFile(words[2])) return refuse(vextor::Format("{0} is not a folder", words[2]));
  try {
    const auto ran = vextor::RunGame(words[1], words[2]);
    return ran ? EXIT_SUCCESS : refuse(ran.error().reason);
  } catch (const std::runtime_error& error) {
    return refuse(error.what());
  }
}
