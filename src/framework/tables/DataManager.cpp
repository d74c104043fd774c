#include "framework/tables/DataManager.h"

#include <boost/json/value.hpp>

#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "framework/Client.h"
#include "framework/LocalizationPath.h"
#include "framework/tables/LoadedTable.h"

namespace vextor {
namespace {

constexpr char commonFolder[] = "GameData/";

std::optional<std::string> ColumnWith(std::string_view text, const std::string& rowJson) {
  if (text.empty() || rowJson.find(text) == std::string::npos) return std::nullopt;
  const JsonValue row = ParseJson(rowJson).value();
  if (!row.is_object()) return std::nullopt;
  for (const auto& [column, cell] : row.get_object()) {
    if (cell.is_string() && std::string_view(cell.get_string()) == text) return std::string(column);
  }
  return std::nullopt;
}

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

void DataManager::ReportCell(std::string_view text, std::string_view reason) {
  if (!reported_.emplace(text).second) return;
  std::string place;
  for (const auto& [asset, set] : sets_) {
    for (const TableList& list : set ? set->Lists() : std::span<const TableList>()) {
      for (size_t i = 0; place.empty() && i < list.Size(); ++i) {
        if (const auto column = ColumnWith(text, list.RowJson(i)))
          place = Format("{0} {1} row {2}, {3}: ", asset, list.name, i + 1, *column);
      }
    }
  }
  LogSystem::Error("{0}{1}: \"{2}\"", place, reason, text);
}

std::optional<std::string> DataManager::ReadRegionFile(std::string_view name) {
  return LocalizationPath::Find(name, [](auto& file) { return Assets::Read(commonFolder + file); });
}

}  // namespace vextor
