// Dictionaries of a set that scripts know, and that neither a list nor a look-up answers for. An export builds them:
//
//   ExportDictionary<GachaDataSet>(client, "gachaMusicGroupDict", [](const GachaDataSet& set) {
//     return GroupedBy(set.GachaMusicList, &GachaMusic::musicpool);
//   });
#pragma once

#include <climits>
#include <map>

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/tables/Table.h"

namespace vextor {

/// Stands for a map of rows as a table. Only the entries that are asked for are copied.
template <class Value>
struct ScriptEntries {
  LuaValue ToScript(LuaEnv& env) const {
    const LuaTable metatable = env.NewTable();
    metatable.Set("__index", [entries = entries, &env](const LuaTable&, const LuaValue& key) {
      const auto entry = entries->find(key.Or(INT_MIN));
      return entry == entries->end() ? LuaValue() : ToLua(env, entry->second);
    });
    metatable.Set("__pairs", [entries = entries, &env](LuaArgs) {
      return LuaResults{{env.GetFunction("next"), ToLua(env, *entries)}};
    });
    return env.GetFunction("setmetatable")(env.NewTable(), metatable);
  }

  std::shared_ptr<const std::map<int, Value>> entries;
};

/// `build` makes a std::map<int, ...> of the loaded set.
template <class Set, class Build>
void ExportDictionary(Client& client, std::string_view name, Build build) {
  using Entries = std::invoke_result_t<Build, const Set&>;
  client.Export(typeName<Set>).Static(name, [build] {
    return ScriptEntries<typename Entries::mapped_type>{std::make_shared<const Entries>(build(Table<Set>()))};
  });
}

/// The rows that share a number, in the order of the list.
template <class Row>
std::map<int, std::vector<const Row*>> GroupedBy(const std::vector<Row>& rows, int Row::*column) {
  std::map<int, std::vector<const Row*>> groups;
  for (const Row& row : rows) groups[row.*column].push_back(&row);
  return groups;
}

}  // namespace vextor
