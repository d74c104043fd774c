// Loads and owns the table sets that the doors have added. Code reaches them with Table<Set>(), scripts by name.
#pragma once

#include <map>
#include <memory>
#include <optional>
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

  /// By asset name ("HeroData") or field name ("heroDataSet"), loaded at the first request; null for any other name.
  const TableSet* GetData(std::string_view name);

  /// A file of the edition's table folder, or else of the folder that the edition builds on.
  std::optional<std::string> ReadRegionFile(std::string_view name) const;

 private:
  std::string baseFolder_;
  std::map<std::string_view, std::unique_ptr<TableSet>> sets_;
};

}  // namespace vextor
