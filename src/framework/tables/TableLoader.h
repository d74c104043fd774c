// Turns the text of a file into a table set. That is slow to compile, so it is done once, in the .cpp of the set:
// `template struct TableLoader<MailDataSet>;`
#pragma once

#include "engine/lua/IfAny.h"
#include "engine/lua/LuaClass.h"
#include "framework/tables/LoadedTable.h"

namespace vextor {

/// Runs each new row's Complete() and enters the keys. Adds to `faults` the keys that should not have come twice.
template <class List>
void CompleteRows(List& list, JsonFaults& faults) {
  for (size_t i = 0; i < list.size(); ++i) {
    if constexpr (requires { list[i].Complete(); }) list[i].Complete();
    if constexpr (requires { list.keys; }) {
      const auto& key = List::KeyOf(list[i]);
      if (!list.keys.Enter(key, i, List::duplicates) && List::duplicates == Duplicates::Reported) {
        faults.push_back({{i}, "an earlier row has the same key", ToJson(key)});
      }
    }
  }
}

namespace table_detail {

template <class List>
struct ListOf {
  using Row = typename List::value_type;

  static JsonFaults Read(void* rows, const JsonValue& json) {
    List& list = *static_cast<List*>(rows);
    JsonFaults faults = ReadJsonValue<std::vector<Row>>(json, list, UnknownMembers::Report);
    CompleteRows(list, faults);
    return faults;
  }
  static size_t Size(const void* rows) { return static_cast<const List*>(rows)->size(); }
  static std::string RowJson(const void* rows, size_t position) {
    return ToJson((*static_cast<const List*>(rows))[position]);
  }
  static constexpr TableList::Operations operations{Read, Size, RowJson};
};

}  // namespace table_detail

/// While it lives it is what Table<Set>() answers.
template <class Set>
class TableSetOf : public TableSet {
 public:
  explicit TableSetOf(std::string_view json) {
    ForEachField(set_, [this]<class Field>(std::string_view name, Field& field) {
      if constexpr (requires { field.capacity(); }) {
        lists_.push_back({name, &field, nullptr, &table_detail::ListOf<Field>::operations});
        if constexpr (requires { field.keys; }) lists_.back().keys = &field.keys;
      }
    });
    Read(Set::table.asset, json);
    if constexpr (requires { set_.OnLoadFinished(); }) set_.OnLoadFinished();
    hidden_ = std::exchange(table_detail::loaded<Set>, &set_);
  }
  ~TableSetOf() override { table_detail::loaded<Set> = hidden_; }

  std::string_view TypeName() const override { return typeName<Set>; }

 private:
  Set set_;
  const Set* hidden_ = nullptr;
};

/// What scripts may call of a set, as in `plots:GetPointList(3)`. Its .cpp names them before the TableLoader:
///   template <> constexpr LookUps lookUpsOf<MailDataSet> = Offer<&MailDataSet::GetMailData>;
template <class Set>
constexpr LookUps lookUpsOf = nullptr;

namespace table_detail {

template <bool ifAny, class Set, class Answer, class... Args>
void OfferOne(LuaExports& exports, std::string_view name, Answer (Set::*lookUp)(Args...) const) {
  exports.Export(typeName<Set>).Function(name, [lookUp](const LuaTable& /*self*/, Args... args) -> decltype(auto) {
    if constexpr (ifAny)
      return IfAny((Table<Set>().*lookUp)(args...));
    else
      return (Table<Set>().*lookUp)(args...);
  });
}

}  // namespace table_detail

template <auto... lookUps>
void Offer(LuaExports& exports) {
  (table_detail::OfferOne<false>(exports, nameOf<lookUps>, lookUps), ...);
}

/// The same for look-ups whose empty list or text means that there is none: scripts get nil.
template <auto... lookUps>
void OfferIfAny(LuaExports& exports) {
  (table_detail::OfferOne<true>(exports, nameOf<lookUps>, lookUps), ...);
}

/// Picks one of several look-ups of a name: By<int, int>(&LevelDataSet::GetChapterLevelList).
template <class... Args>
constexpr auto By = []<class Set, class Answer>(Answer (Set::*lookUp)(Args...) const) { return lookUp; };

template <class Set>
const TableRecipe& TableLoader<Set>::Recipe() {
  static constexpr TableRecipe recipe{
      Set::table, [](std::string_view json) { return std::unique_ptr<TableSet>(new TableSetOf<Set>(json)); },
      lookUpsOf<Set>};
  return recipe;
}

}  // namespace vextor
