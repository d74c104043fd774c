// The practice world's tables, and a way to name all cells of a column.
#pragma once

#include <boost/json/serialize.hpp>
#include <boost/json/value.hpp>

#include "engine/Text.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LoadedTable.h"
#include "tests/support/GameTest.h"

namespace vextor {

/// The tables alone, without the rest of the start-up and whatever that may log.
class PracticeTables : public ClockTest {
 protected:
  void Load(LocationType edition) {
    tables.reset();
    SystemConfig settings = SystemConfig::Load().value();
    settings.languageType = edition;
    engine.emplace(world.client, settings);
    log.complaints.clear();
    tables.emplace();
  }

  practice::PracticeWorld world;
  std::optional<GameEngine> engine;
  std::optional<DataManager> tables;
};

/// The cells at "Asset.list.column", or "Asset.list.column.column" for records within rows. A "*" in a column stands
/// for any letters. Lists are flattened; 0 and "" name nothing and are left out.
inline std::set<std::string> Cells(std::string_view path) {
  const auto steps = Split(path, '.');
  const auto matches = [](std::string_view name, std::string_view pattern) {
    const auto ends = Split(pattern, '*');
    return ends.size() == 1 ? name == pattern : name.starts_with(ends[0]) && name.ends_with(ends[1]);
  };
  std::set<std::string> cells;
  const std::function<void(const JsonValue&, size_t)> collect = [&](const JsonValue& json, size_t step) {
    if (json.is_array()) {
      for (const JsonValue& element : json.get_array()) collect(element, step);
    } else if (json.is_object()) {
      const auto named = [&](const auto& member) { return matches(member.key(), steps.at(step)); };
      EXPECT_TRUE(std::ranges::any_of(json.get_object(), named)) << "there is no " << path;
      for (const auto& member : json.get_object() | std::views::filter(named)) collect(member.value(), step + 1);
    } else if (json != 0 && json != "") {
      cells.insert(serialize(json));
    }
  };
  const TableList& list = *DataManager::Instance().GetData(steps[0])->FindList(steps[1]);
  for (size_t i = 0; i < list.Size(); ++i) collect(ParseJson(list.RowJson(i)).value(), 2);
  return cells;
}

/// Paths are divided by spaces, and one that begins with "." goes on with the list of the one before.
inline std::map<std::string, std::string> CellsWithTheirPlace(std::string_view paths) {
  std::map<std::string, std::string> cells;
  std::string list;
  for (const std::string_view written : Split(paths, ' ')) {
    if (!written.starts_with('.')) list = Format("{0}.{1}", Split(written, '.')[0], Split(written, '.')[1]);
    const std::string path = (written.starts_with('.') ? list : "") + std::string(written);
    for (const std::string& cell : Cells(path)) cells[cell] = path;
  }
  return cells;
}

}  // namespace vextor
