// Dictionaries of a set that scripts know, and that no list answers for. An export builds them:
//
//   ExportDictionary<GachaDataSet>(client, "gachaMusicGroupDict", [](const GachaDataSet& set) {
//     return GroupedBy(set.GachaMusicList, &GachaMusic::musicpool);
//   });
#pragma once

#include <map>

#include "engine/Single.h"
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/tables/Table.h"

namespace vextor {

/// An empty table that finds an entry when a script asks for it. `all` makes the whole for `pairs`.
LuaValue DictionaryTable(LuaEnv& env, std::function<LuaValue(const LuaValue& key)> find, std::function<LuaValue()> all);

/// What has been made for scripts, since they ask for a dictionary anew for each row. It outlives the tables.
struct ScriptDictionaries : Single<ScriptDictionaries> {
  struct Made {
    const void* set = nullptr;  ///< a test may put another in front
    std::shared_ptr<const void> entries;
  };

  std::map<std::string, Made> byName;
};

/// Stands for a map of rows as a table. Only the entries that are asked for are copied. It holds no rows, since a
/// script may keep it for longer than the tables live.
template <class Set, class Build>
struct ScriptEntries {
  using Entries = std::invoke_result_t<Build, const Set&>;

  std::shared_ptr<const Entries> Get() const {
    const Set& set = Table<Set>();
    auto& made = ScriptDictionaries::Instance().byName[name];
    if (made.set != &set) made = {&set, std::make_shared<const Entries>(build(set))};
    return std::static_pointer_cast<const Entries>(made.entries);
  }

  LuaValue ToScript(LuaEnv& env) const {
    const auto find = [*this, &env](const LuaValue& key) {
      const auto entries = Get();
      const auto wanted = key.As<typename Entries::key_type>();
      const auto entry = wanted ? entries->find(*wanted) : entries->end();
      return entry == entries->end() ? LuaValue() : ToLua(env, entry->second);
    };
    return DictionaryTable(env, find, [*this, &env] { return ToLua(env, *Get()); });
  }

  std::string name;
  Build build;
};

/// `build` makes a std::map of the loaded set.
template <class Set, class Build>
void ExportDictionary(Client& client, std::string_view name, Build build) {
  const ScriptEntries<Set, Build> entries{Format("{0}.{1}", typeName<Set>, name), build};
  client.Export(typeName<Set>).Static(name, [entries] { return entries; });
}

/// What a look-up answers for the values of a column.
template <class Set, class Answer, class List, class Row>
void ExportDictionary(Client& client, std::string_view name, Answer (Set::*lookUp)(int) const, List Set::*list,
                      int Row::*column) {
  ExportDictionary<Set>(client, name, [=](const Set& set) {
    std::map<int, Answer> answers;
    for (const Row& row : set.*list) answers.emplace(row.*column, (set.*lookUp)(row.*column));
    std::erase_if(answers, [](const auto& entry) {
      if constexpr (std::is_pointer_v<Answer>)
        return !entry.second;
      else
        return entry.second.empty();
    });
    return answers;
  });
}

/// A list with a key that several columns make. For any other, its name is enough.
template <class Set, class List>
void ExportDictionary(Client& client, std::string_view name, List Set::*list) {
  ExportDictionary<Set>(client, name, [list](const Set& set) {
    std::map<int, const typename List::value_type*> rows;
    for (const auto& row : set.*list) rows.emplace(List::KeyOf(row), (set.*list).Find(List::KeyOf(row)));
    return rows;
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
