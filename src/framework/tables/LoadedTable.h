// A table set that has been read, of any type, and the place in front of the client's own where tests put theirs.
#pragma once

#include <memory>

#include "engine/Json.h"
#include "framework/tables/Table.h"

namespace vextor {

class LuaExports;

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

using LookUps = void (*)(LuaExports&);

struct TableRecipe {
  TableName name;
  std::unique_ptr<TableSet> (*load)(std::string_view json);
  LookUps offer;
};

/// While it lives it is what Table<Set>() answers, so a test can put rows of its own in front of the client's:
/// `LoadedTable<MailDataSet> mail{R"({"mailList": [{"id": 1}]})"};`
template <class Set>
class LoadedTable {
 public:
  explicit LoadedTable(std::string_view json)
      : owner_(TableLoader<Set>::Recipe().load(json)), set_(table_detail::loaded<Set>) {}

  const Set& operator*() const { return *set_; }
  const Set* operator->() const { return set_; }

 private:
  std::unique_ptr<TableSet> owner_;
  const Set* set_;
};

}  // namespace vextor
