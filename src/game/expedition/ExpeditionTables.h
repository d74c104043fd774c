// The expedition (anabasis): its routes, their levels, and the buffs found on the way.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct AnabasisInstanceDataTable {
  int id = 0;
  TextId name_des = 0;
  int type = 0;
  int level_team = 0;
  int buffpoolid = 0;
  int numbers = 0;
  int chest1 = 0;
  int unlock = 0;
};

struct AnabasisLevelDataTable {
  int id = 0;
  int level_team = 0;
  int order = 0;
  int bosslevel = 0;
  int levelid = 0;  ///< a LevelInfoData
  int levellv = 0;
};

struct AnabasisBuffPoolDataTable {
  int id = 0;
  int buffpoolid = 0;
  int buffid = 0;
};

struct AnabasisBuffDataTable {
  int id = 0;
  TextId name_des = 0;
  int buffid = 0;
  int type = 0;
};

struct AnabasisInstanceDataSet {
  static constexpr TableName table{"AnabasisInstanceData", "anabasisInstanceDataSet"};

  const AnabasisInstanceDataTable* GetAnabasisInstanceData(int id) const { return AnabasisInstanceList.Find(id); }
  const AnabasisLevelDataTable* GetAnabasisLevelSynthesisData(int id) const { return AnabasisLevelList.Find(id); }
  std::vector<const AnabasisLevelDataTable*> GetAnabasisLevelDataTableListById(int levelTeam) const {
    return RowsWhere(AnabasisLevelList, [=](const auto& row) { return row.level_team == levelTeam; });
  }
  const AnabasisBuffPoolDataTable* GetAnabasisBuffPoolSynthesisData(int id) const {
    return AnabasisBuffPoolList.Find(id);
  }
  const AnabasisBuffDataTable* GetAnabasisBuffSynthesisData(int id) const { return AnabasisBuffList.Find(id); }

  KeyedRows<AnabasisInstanceDataTable> AnabasisInstanceList;
  KeyedRows<AnabasisLevelDataTable> AnabasisLevelList;
  KeyedRows<AnabasisBuffPoolDataTable> AnabasisBuffPoolList;
  KeyedRows<AnabasisBuffDataTable> AnabasisBuffList;
};

}  // namespace vextor
