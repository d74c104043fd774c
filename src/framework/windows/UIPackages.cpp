#include "framework/windows/UIPackages.h"

#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/LocalizationPath.h"
#include "framework/audio/AudioManager.h"

namespace vextor {
namespace {

/// The edition's own, if there is such a package.
std::string FolderOf(std::string_view path) {
  const auto own = LocalizationPath::GetUIResPath(path.substr(0, path.find('/')), UIPackages::NameIn(path));
  return own && Assets::Exists(*own + "/package.json") ? *own : std::string(path);
}

/// Keeps one package loaded. One that nobody has made is no error: its windows are wireframes.
class LoadedPackage {
 public:
  explicit LoadedPackage(std::string_view path) : name_(UIPackages::NameIn(path)) {
    if (const auto added = Packages::Instance().Add(name_, FolderOf(path)); !added)
      LogSystem::Error("{0}", added.error().reason);
  }
  LoadedPackage(const LoadedPackage&) = delete;
  ~LoadedPackage() { Packages::Instance().Remove(name_); }

 private:
  std::string name_;
};

}  // namespace

UIPackages::UIPackages() {
  Packages::Instance().language = LanguageOf(LocalizationPath::GetLocationType());
  Packages::Instance().folderOf = [](std::string_view name) { return FolderOf(Format("UIRes/{0}", name)); };
  unloading_ = GameEngine::Instance().unloadUnused.Connect([] { Packages::Instance().RemoveUnadded(); });
  Stage::Instance().inputEnabled = true;  // a restart may have cut an animation short that switched it off
  clickSound_ = Stage::Instance().clickSound.Connect([](std::string_view name) {
    AudioManager::Instance().PlayUIEffectVoic(std::string(name.empty() ? "click" : name));
  });
}

UIPackages::~UIPackages() {
  Stage::Instance().Clear();
  Packages::Instance().Clear();
  Packages::Instance().folderOf = nullptr;
}

std::string UIPackages::LanguageOf(LocationType edition) {
  return edition == LocationType::Korea ? "kr" : edition == LocationType::China_TW ? "tw" : "cn";
}

PackageUse UIPackages::AddPackage(std::string_view path) {
  auto& known = uses_[std::string(path)];
  PackageUse use = known.lock();
  if (!use) known = use = std::make_shared<LoadedPackage>(path);
  return use;
}

bool UIPackages::IsExitPackage(std::string_view path) const {
  const auto known = uses_.find(path);
  return known != uses_.end() && !known->second.expired();
}

}  // namespace vextor
