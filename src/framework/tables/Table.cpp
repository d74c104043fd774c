#include "framework/tables/Table.h"

#include <stdexcept>

#include "engine/Format.h"
#include "framework/tables/DataManager.h"

namespace vextor {
namespace {

std::optional<size_t> PositionIn(const auto& map, const auto& key) {
  const auto found = map.find(key);
  return found == map.end() ? std::nullopt : std::optional(found->second);
}

bool EnterInto(auto& map, const auto& key, size_t position, Duplicates rule) {
  const auto [entry, isNew] = map.try_emplace(key, position);
  if (rule == Duplicates::LaterWins) entry->second = position;
  return isNew;
}

}  // namespace

std::optional<size_t> RowKeys::Position(int key) const { return PositionIn(numbers_, key); }
std::optional<size_t> RowKeys::Position(std::string_view key) const { return PositionIn(texts_, key); }

bool RowKeys::Enter(int key, size_t position, Duplicates rule) { return EnterInto(numbers_, key, position, rule); }
bool RowKeys::Enter(const std::string& key, size_t position, Duplicates rule) {
  return EnterInto(texts_, key, position, rule);
}

void table_detail::LoadIfKnown(std::string_view asset) {
  if (auto* manager = DataManager::Find()) manager->GetData(asset);
}

void table_detail::Unavailable(std::string_view asset) {
  throw std::logic_error(Format("{0} is needed before the tables are loaded, or no door has added it", asset));
}

}  // namespace vextor
