#include "framework/LocalizationPath.h"

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "framework/GameEngine.h"
#include "framework/resources/ResourceLoader.h"

namespace vextor {
namespace {

struct Region {
  LocationType type;
  std::string_view folder;
};
constexpr Region regions[] = {
    {LocationType::China_CN, "Subdir_CN"},
    {LocationType::China_TW, "Subdir_TW"},
    {LocationType::Korea, "Subdir_KR"},
};

const Region* FindRegion(LocationType type) {
  const auto region = std::ranges::find(regions, type, &Region::type);
  return region == std::end(regions) ? nullptr : region;
}

std::string NameOf(LocationType type) {
  constexpr auto& names = enumNames<LocationType::China_CN, LocationType::All>;
  const auto index = static_cast<size_t>(type);
  return index < names.size() ? std::string(names[index]) : Format("{0}", type);
}

}  // namespace

Result<Edition> Edition::Load() {
  const std::string asset = "GameData/" + LocalizationPath::GetLocalizationSubPath("Edition.json");
  auto edition = FromJson<Edition>(Assets::Read(asset).value_or("{}"), UnknownMembers::Report);
  if (!edition) return Fail("{0}: {1}", asset, edition.error().reason);
  return edition;
}

LocationType LocalizationPath::GetLocationType() {
  if (const GameEngine* root = GameEngine::Find()) return root->config.languageType;
  const auto config = SystemConfig::Load();
  return config ? config->languageType : LocationType::China_CN;
}

std::string LocalizationPath::GetLocalizationType() { return NameOf(GetLocationType()); }

std::string LocalizationPath::GetLocalizationSubPath(std::string_view fileName) {
  return GetLocalizationSubPathByType(GetLocationType()).append(fileName);
}

std::string LocalizationPath::GetLocalizationSubPathByType(LocationType type) {
  const Region* region = FindRegion(type);
  if (!region) LogSystem::Error("没有子语言目录{0}", NameOf(type));
  return Format("{0}/", (region ? *region : regions[0]).folder);
}

std::string LocalizationPath::BaseFolder() {
  const auto read = [] {
    const auto edition = Edition::Load();  // DataManager reports a faulty one, once
    return edition ? edition->buildsOn : "";
  };
  ResourceLoader* const loader = ResourceLoader::Find();
  if (!loader) return read();
  const auto [known, isNew] = loader->baseFolders.try_emplace(GetLocalizationSubPath());
  if (isNew) known->second = read();
  return known->second;
}

std::optional<std::string> LocalizationPath::GetUIResPath(std::string_view packageType, std::string_view packageName) {
  const Region* region = FindRegion(GetLocationType());
  if (!region) return std::nullopt;
  return Format("{0}/{1}/{2}", packageType, region->folder, packageName);
}

std::vector<std::string> LocalizationPath::GetAllLocalizationDir() {
  std::vector<std::string> folders;
  for (const Region& region : regions) folders.emplace_back(region.folder);
  return folders;
}

}  // namespace vextor
