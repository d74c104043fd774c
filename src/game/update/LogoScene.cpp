#include "game/update/LogoScene.h"

#include "engine/LogSystem.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Packages.h"
#include "framework/LocalizationPath.h"

namespace vextor {

LogoScene::LogoScene(LocationType edition, Action loadMainScene) {
  Packages& packages = Packages::Instance();
  if (const auto added = packages.Add("Splash", "Splash"); !added) LogSystem::Error("{0}", added.error().reason);
  Content("Splash", "LogoScene");
  packages.Remove("Splash");
  pane.FullScreen().Page("ground", edition == LocationType::Korea ? "white" : "night");
  Show();
  life_.Run(Run(edition, std::move(loadMainScene)));
}

Routine LogoScene::Run(LocationType edition, Action loadMainScene) {
  const std::string folder = "Splash/" + LocalizationPath::GetLocalizationSubPathByType(edition);
  std::vector splashes{Pictures::Find(folder + "Splash1"), Pictures::Find(folder + "Splash2")};
  if (!splashes.back()) splashes.pop_back();

  co_await Seconds(pause);
  for (const SharedPicture& splash : splashes) {
    ui["splash"].Icon(splash);
    ui.Play("splash");
    co_await Seconds(duration);
  }
  HideImmediately();
  loadMainScene();
}

}  // namespace vextor
