// The regions of the search for the old gods, and their stages.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// A region.
struct SearchGodsMainTableData {
  void Complete();  ///< lets a script mend the row

  int id = 0;
  int weather = 0;
  std::string weathershow;
  std::string weathereffect;
  int regionname = 0;
  std::string regionpic;
  std::string oldgodsId;
  int oldgodsname = 0;
  int oldgodsdes = 0;
  int firstlevel = 0;  ///< a SearchGodsLevelTableData
  int weight = 0;
};

/// A stage of a region.
struct SearchGodsLevelTableData {
  void Complete();  ///< lets a script mend the row

  int id = 0;
  int area = 0;
  int areaname = 0;
  int levelname = 0;
  int keylevel = 0;
  int groupid = 0;
  int nextlevel = 0;
  int levelid1 = 0, levelid2 = 0;  ///< LevelInfoData
  int rewarditem1 = 0, itemnum1 = 0;
  int rewarditem2 = 0, itemnum2 = 0;
  int rewarditem3 = 0, itemnum3 = 0;
  int rewarditem4 = 0, itemnum4 = 0;
  int rewarditem5 = 0, itemnum5 = 0;
  int rewarditem6 = 0, itemnum6 = 0;
};

struct SearchGodsDataSet {
  static constexpr TableName table{"SearchGodsData", "searchGodsDataSet"};

  const SearchGodsMainTableData* GetSearchGodsMainData(int id) const { return SearchGodsMainList.Find(id); }
  const SearchGodsLevelTableData* GetSearchGodsLevelData(int id) const { return SearchGodsLevelList.Find(id); }

  KeyedRows<SearchGodsMainTableData, &SearchGodsMainTableData::id, Duplicates::Reported> SearchGodsMainList;
  KeyedRows<SearchGodsLevelTableData, &SearchGodsLevelTableData::id, Duplicates::Reported> SearchGodsLevelList;
};

}  // namespace vextor
