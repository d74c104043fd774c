#include "framework/tables/DataManager.h"

#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "framework/Client.h"
#include "framework/LocalizationPath.h"
#include "framework/tables/LoadedTable.h"

namespace vextor {
namespace {

constexpr char commonFolder[] = "GameData/";

}  // namespace

DataManager::DataManager() {
  const auto edition = Edition::Load();
  if (!edition) LogSystem::Error("{0}", edition.error().reason);
  partial_ = edition && edition->partial;
  for (const TableRecipe* recipe : Client::Instance().tables) {
    if (!recipe->name.field.empty()) GetData(recipe->name.asset);
  }
}

DataManager::~DataManager() = default;

const TableSet* DataManager::GetData(std::string_view name) {
  for (const TableRecipe* recipe : Client::Instance().tables) {
    const auto& [asset, field, folder] = recipe->name;
    if (name != asset && (name != field || field.empty())) continue;
    const auto [entry, isNew] = sets_.try_emplace(asset);
    if (isNew) {
      const std::string file = std::string(asset) + ".json";
      const auto text = folder == TableFolder::Common ? Assets::Read(commonFolder + file) : ReadRegionFile(file);
      if (!text && !partial_) LogSystem::Error("can not load asset with dir:{0}", asset);
      entry->second = recipe->load(text ? std::string_view(*text) : "{}");
    }
    return entry->second.get();
  }
  return nullptr;
}

std::optional<std::string> DataManager::ReadRegionFile(std::string_view name) {
  return LocalizationPath::Find(name, [](auto& file) { return Assets::Read(commonFolder + file); });
}

}  // namespace vextor
