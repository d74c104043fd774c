// The tuning values of every feature, by name, and the ranges of item ids. ConstantDataTool reads the values.
#pragma once

#include "engine/LogSystem.h"
#include "framework/tables/Table.h"

namespace vextor {

struct ConstantData {
  int id = 0;
  std::string name;
  std::string value;  ///< a number, a list with commas, an address or a text key
  int style = 0;
  std::string comment;
  int limit = 0;
};

/// A constant that differs from edition to edition.
struct ConstantLocalData {
  int id = 0;
  std::string name;
  std::string value;
  int style = 0;
  std::string comment;
};

/// The ids from `idMin` to `idMax`, both included, are items of one type.
struct ItemIdConfigTableData {
  int id = 0;
  int type = 0;  ///< an Item_Type
  int idMin = 0;
  int idMax = 0;
};

/// A unit that a new account begins with; for the server.
struct InitialUnitsData {
  int id = 0;
  int unitID = 0;
  int type = 0;
  int enable = 0;
  int inTeam = 0;
  int heroStar = 0;
  int level = 0;
};

/// Values by name, of which several sets have a list. Both a name given twice and an unknown one are logged.
template <class Row>
struct NamedRows : KeyedRows<Row, &Row::name> {
  void ReportDuplicates(std::string_view kind = "") const {
    for (const Row& row : *this) {
      if (this->Find(row.name) != &row) LogSystem::Error("错误：重复的{1}常量值{0}，请检查Excel配置表", row.name, kind);
    }
  }

  const Row* FindOrReport(std::string_view name, std::string_view kind = "") const {
    const Row* row = this->Find(name);
    if (!row) LogSystem::Error("错误：未知的{1}常量值{0}", name, kind);
    return row;
  }
};

struct ConstantDataSet {
  static constexpr TableName table{"ConstantData", "constantDataSet"};

  const ConstantData* GetConstantDataByName(std::string_view name) const { return constantDatas.FindOrReport(name); }
  const ConstantLocalData* GetConstantLocalDataByName(std::string_view name) const {
    return constantLocalDatas.FindOrReport(name, "Local");
  }
  const ItemIdConfigTableData* GetDropDataData(int id) const { return ItemIdConfiglist.Find(id); }

  /// The entry of the constant "star_limit" for a level counted from 1; 0 where there is none.
  int GetConststar_limit(int level) const;

  void OnLoadFinished();

  NamedRows<ConstantData> constantDatas;
  NamedRows<ConstantLocalData> constantLocalDatas;
  KeyedRows<ItemIdConfigTableData> ItemIdConfiglist;
  std::vector<InitialUnitsData> initialUnitsList;
  std::vector<int> star_limit;  ///< made from the constant
};

/// Texts by key for the scripts, as two lists of the same length.
struct ConstDataSet {
  static constexpr TableName table{"GameConstData", "constDataSet"};

  const std::string* GetConstValue(std::string_view key) const;

  void OnLoadFinished();

  std::vector<std::string> dicKey;
  std::vector<std::string> dicValue;
  RowKeys constDataDic;
};

}  // namespace vextor
