// Turns the text of a file into a table set. That is slow to compile, so it is done once, in the .cpp of the set:
// `template struct TableLoader<MailDataSet>;`
#pragma once

#include <memory>

#include "engine/Json.h"
#include "engine/lua/LuaClass.h"
#include "framework/tables/Table.h"

namespace vextor {

/// One list of a set, for those who know it only by name: the loader and the scripts.
struct TableList {
  struct Operations {
    JsonFaults (*read)(void* rows, const JsonValue&);
    size_t (*size)(const void* rows);
    std::string (*rowJson)(const void* rows, size_t position);
  };

  size_t Size() const { return operations->size(rows); }
  std::string RowJson(size_t position) const { return operations->rowJson(rows, position); }

  std::string_view name;
  void* rows;
  const RowKeys* keys;  ///< null when the list has no key
  const Operations* operations;
};

/// A loaded set of any type.
class TableSet {
 public:
  TableSet() = default;
  TableSet(const TableSet&) = delete;
  TableSet& operator=(const TableSet&) = delete;
  virtual ~TableSet() = default;

  virtual std::string_view TypeName() const = 0;
  std::span<const TableList> Lists() const { return lists_; }
  const TableList* FindList(std::string_view name) const;

 protected:
  /// Logs every bad cell, a line each, and reads the rest.
  void Read(std::string_view asset, std::string_view json);

  std::vector<TableList> lists_;
};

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

/// While it lives it is what Table<Set>() answers, so a test can put rows of its own in front of the client's:
/// `LoadedTable<MailDataSet> mail{R"({"mailList": [{"id": 1}]})"};`
template <class Set>
class LoadedTable : public TableSet {
 public:
  explicit LoadedTable(std::string_view json) {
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
  ~LoadedTable() override { table_detail::loaded<Set> = hidden_; }

  std::string_view TypeName() const override { return typeName<Set>; }

  const Set& operator*() const { return set_; }
  const Set* operator->() const { return &set_; }

 private:
  Set set_;
  const Set* hidden_ = nullptr;
};

using LookUps = void (*)(LuaExports&);

struct TableRecipe {
  TableName name;
  std::unique_ptr<TableSet> (*load)(std::string_view json);
  LookUps offer;
};

/// What scripts may call of a set, as in `plots:GetPointList(3)`. Its .cpp names them before the TableLoader:
///   template <> constexpr LookUps lookUpsOf<MailDataSet> = Offer<&MailDataSet::GetMailData>;
template <class Set>
constexpr LookUps lookUpsOf = nullptr;

namespace table_detail {

template <class Set, class Answer, class... Args>
void OfferOne(LuaExports& exports, std::string_view name, Answer (Set::*lookUp)(Args...) const) {
  exports.Export(typeName<Set>).Function(name, [lookUp](const LuaTable& /*self*/, Args... args) -> Answer {
    return (Table<Set>().*lookUp)(args...);
  });
}

}  // namespace table_detail

template <auto... lookUps>
void Offer(LuaExports& exports) {
  (table_detail::OfferOne(exports, nameOf<lookUps>, lookUps), ...);
}

/// Picks one of several look-ups of a name: By<int, int>(&LevelDataSet::GetChapterLevelList).
template <class... Args>
constexpr auto By = []<class Set, class Answer>(Answer (Set::*lookUp)(Args...) const) { return lookUp; };

template <class Set>
const TableRecipe& TableLoader<Set>::Recipe() {
  static constexpr TableRecipe recipe{
      Set::table, [](std::string_view json) { return std::unique_ptr<TableSet>(new LoadedTable<Set>(json)); },
      lookUpsOf<Set>};
  return recipe;
}

}  // namespace vextor
