// Loads and owns the table sets that the doors have added. Code reaches them with Table<Set>(), scripts by name.
#pragma once

#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>

#include "engine/Single.h"
#include "framework/tables/Table.h"

namespace vextor {

class TableSet;

class DataManager : public Single<DataManager> {
 public:
  /// Loads every set that has a field name.
  DataManager();
  ~DataManager();

  /// By asset name ("HeroData") or field name ("heroDataSet"), loaded at the first request; null for any other name,
  /// and for a script that asks while it is mending that very set.
  const TableSet* GetData(std::string_view name);

  /// Logs what is wrong with a text, once, and where the tables have it, if they do.
  void ReportCell(std::string_view text, std::string_view reason);

  /// A file of the edition's table folder, or else of the folder that the edition builds on.
  static std::optional<std::string> ReadRegionFile(std::string_view name);

  /// The rows that scripts have answered in place of a set's own; see ScriptTables.h.
  std::map<std::string, std::shared_ptr<const void>> rowsOfScripts;

 private:
  bool partial_ = false;  // as the edition says
  std::map<std::string_view, std::unique_ptr<TableSet>> sets_;
  std::set<std::string, std::less<>> reported_;
};

}  // namespace vextor
