#include "practice/PracticeWorld.h"

#include "engine/Random.h"
#include "engine/web/SiteAlias.h"
#include "framework/windows/UIPackages.h"
#include "game/Game.h"
#include "practice/ContentServer.h"
#include "practice/PracticePhone.h"
#include "practice/PracticeSDK.h"

namespace vextor::practice {
namespace {

/// Serves practice/web under the address that the tables give their pictures.
class PictureSite : public SiteAlias {
  std::string Resolve(const std::string& url) override {
    constexpr std::string_view site = "http://practice.invalid";
    if (!url.starts_with(site)) return url;
    if (!server_) server_.emplace(PracticeWorld::Folder() / "web");
    return server_->Url() + url.substr(site.size());
  }

  std::optional<ContentServer> server_;
};

std::string LanguageFor(const WorldOptions& options) {
  auto settings = SystemConfig::Load();
  if (!settings) return "cn";  // StartClient will tell
  if (options.adjustSettings) options.adjustSettings(*settings);
  return UIPackages::LanguageOf(settings->languageType);
}

}  // namespace

PracticeWorld::PracticeWorld(WorldOptions options)
    : options_(std::move(options)),
      player_(options_.player.empty() ? scratch_ / "player" : options_.player),
      platform_({.folders = {.package = options_.content.empty() ? Folder() / "content" : options_.content,
                             .persistent = player_,
                             .temporary = temporary_},
                 .headless = options_.headless,
                 .screenSize = options_.screenSize,
                 .title = "Vextor"}),
      server_(LanguageFor(options_)) {
  if (options_.headless) Random::Seed(1);
  NativeServices::Instance().backend = std::make_unique<PracticePhone>(server_);
  AddGame(client);
  client.Manager<PictureSite>(Phase::PreInit);
  client.bridges["EditorSDK"] = [this] { return std::make_shared<PracticeSDK>(server_); };
}

Path PracticeWorld::Folder() {
  std::error_code unknown;
  Path above = std::filesystem::read_symlink("/proc/self/exe", unknown);
  while (above.has_relative_path()) {
    above = above.parent_path();
    if (exists(above / "practice/content")) return above / "practice";
  }
  return "practice";
}

Result<SystemConfig> PracticeWorld::Settings() const {
  auto settings = SystemConfig::Load();
  if (!settings) return settings.error();
  settings->LoginIP = server_.Address().ip;
  settings->LoginPort = server_.Address().port;
  if (options_.adjustSettings) options_.adjustSettings(*settings);
  return settings;
}

Result<> PracticeWorld::StartClient() {
  auto settings = Settings();
  if (!settings) return settings.error();
  engine_.emplace(client, std::move(*settings));
  return {};
}

}  // namespace vextor::practice
