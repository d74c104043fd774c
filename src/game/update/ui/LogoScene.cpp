#include "game/update/ui/LogoScene.h"

#include "engine/LogSystem.h"
#include "engine/device/Device.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Packages.h"
#include "framework/LocalizationPath.h"

namespace vextor {
namespace {

/// In the code, because it is shown when files cannot be read.
std::string_view HelpWithFiles() {
  const DeviceFacts& device = Device::Facts();
  if (!device.storagePermitted) {
    return device.traditionalChinese ? "請在系統設定中允許存取儲存空間，然後重新啟動遊戲。"
                                     : "Please allow access to the storage, then start the game again.";
  }
  return device.traditionalChinese ? "無法讀取遊戲檔案，請重新安裝遊戲。"
                                   : "The game's files cannot be read. Please install it again.";
}

}  // namespace

LogoScene::LogoScene(LoadSettings loadSettings, Action loadMainScene) {
  Packages& packages = Packages::Instance();
  if (const auto added = packages.Add("Splash", "Splash"); !added) LogSystem::Error("{0}", added.error().reason);
  Content("Splash", "LogoScene");
  packages.Remove("Splash");
  pane.FullScreen();
  Show();
  life_.Run(Run(std::move(loadSettings), std::move(loadMainScene)));
}

Routine LogoScene::Run(LoadSettings loadSettings, Action loadMainScene) {
  Result<SystemConfig> settings = loadSettings();
  if (!settings && !Device::Facts().storagePermitted) {
    Device::RequestStoragePermission();
    co_await Seconds(permissionPatience);
    if (Device::Facts().storagePermitted) settings = loadSettings();
  }
  if (!settings) {
    LogSystem::Error("{0}", settings.error().reason);
    ui["warningTxt"].Text(HelpWithFiles());
    co_return;
  }
  co_await ShowSplashes(settings->languageType);
  HideImmediately();
  loadMainScene();
}

Routine LogoScene::ShowSplashes(LocationType edition) {
  ui.Page("ground", edition == LocationType::Korea ? "white" : "night");
  const std::string folder = "Splash/" + LocalizationPath::GetLocalizationSubPathByType(edition);
  std::vector splashes{Pictures::Find(folder + "Splash1"), Pictures::Find(folder + "Splash2")};
  if (!splashes.back()) splashes.pop_back();

  co_await Seconds(pause);
  for (const SharedPicture& splash : splashes) {
    ui["splash"].Icon(splash);
    ui.Play("splash");
    co_await Seconds(duration);
  }
}

}  // namespace vextor
