// The tables as scripts see them, and the places where a script may mend them. See docs/tables.md.
#pragma once

#include "engine/Json.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/Override.h"
#include "framework/tables/DataManager.h"

namespace vextor {

class Client;

/// Gives scripts DataManager with every set, the constants and the texts.
void ExportTables(Client& client);

/// Stands for a set: its lists are fields, and its exported look-ups functions. It holds only the set's name, since a
/// script may keep it for longer than the tables live.
struct ScriptDataSet {
  /// Nil when there is no such set.
  LuaValue ToScript(LuaEnv& env) const;

  std::string name;
};

namespace table_detail {

/// Callers hold on to rows, so those that a script makes up live as long as the tables. Equal answers are kept once.
template <class Row>
RowSpan<Row> Keep(std::vector<Row> rows) {
  struct Kept {
    std::vector<Row> rows;
    std::vector<const Row*> all = RowsWhere(rows, [](const Row&) { return true; });
  };
  auto& kept = DataManager::Instance().rowsOfScripts[std::string(typeName<Row>) + ToJson(rows)];
  if (!kept) kept = std::shared_ptr<Kept>(new Kept{std::move(rows)});
  return static_cast<const Kept*>(kept.get())->all;
}

template <auto lookUp, class Answer>
std::optional<Answer> Ask(int key) {
  using Set = decltype(lua_detail::OwnerOf(lookUp));
  if (!Overrides::Any()) return std::nullopt;
  return Overridden<HookName(typeName<Set>, nameOf<lookUp>), Answer>(ScriptDataSet{std::string(Set::table.asset)}, key);
}

}  // namespace table_detail

/// The body of a look-up that scripts may replace: their answer for `key`, or else `found`.
template <auto lookUp, class Row>
const Row* Overridable(int key, const Row* found) {
  auto answer = table_detail::Ask<lookUp, std::optional<Row>>(key);
  if (!answer) return found;
  return *answer ? table_detail::Keep<Row>({std::move(**answer)}).front() : nullptr;
}

template <auto lookUp, class Row>
RowSpan<Row> Overridable(int key, RowSpan<Row> found) {
  auto answer = table_detail::Ask<lookUp, std::optional<std::vector<Row>>>(key);
  return answer ? table_detail::Keep(std::move(*answer).value_or(std::vector<Row>())) : found;
}

/// The same for rows that scripts know as an Answer, of which `rowsOf` makes rows.
template <auto lookUp, class Row, class Answer>
RowSpan<Row> Overridable(int key, RowSpan<Row> found, std::vector<Row> (*rowsOf)(const Answer&)) {
  const auto answer = table_detail::Ask<lookUp, std::optional<Answer>>(key);
  return answer ? table_detail::Keep(rowsOf(answer->value_or(Answer()))) : found;
}

/// Shows a script what has just been read, and takes what it returns, unless that is nil. True when it has.
template <HookName hook, class Loaded>
bool LetScriptMend(Loaded& loaded) {
  auto mended = Overridden<hook, std::optional<Loaded>>(loaded);
  if (!mended || !*mended) return false;
  loaded = std::move(**mended);
  return true;
}

/// The rows, or what a script has made of them, which knows them as a Shown.
template <HookName hook, class Row, class Shown>
RowSpan<Row> Mended(RowSpan<Row> rows, Shown (*show)(RowSpan<Row>), std::vector<Row> (*rowsOf)(const Shown&)) {
  if (!Overrides::Any()) return rows;
  Shown shown = show(rows);
  return LetScriptMend<hook>(shown) ? table_detail::Keep(rowsOf(shown)) : rows;
}

}  // namespace vextor
