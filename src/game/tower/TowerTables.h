// The endless tower.
#pragma once

#include "framework/tables/Table.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

struct DropBoxTableData;
struct LevelInfoData;

struct InfiniteTowerLevelData {
  /// Null without one.
  const DropBoxTableData* RewardBox() const;

  int id = 0;
  int storey = 0;
  int viplevel = 0;
  int levelrewardid = 0;
  int showtype = 0;
  int levelrewardqty = 0;
  int battlegroup_easy = 0;  ///< a LevelInfoData
  int rewardqty_easy = 0;
  int battlegroup_hard = 0;
  int rewardqty_hard = 0;
};

/// A hero to be hired as an assistant.
struct InfiniteTowerHeroData {
  int id = 0;
  int assistantid = 0;
  int assistantvalueid = 0;
  int assistantlevel = 0;
  int assistantstar = 0;
  int assistantprice = 0;
  int workcount = 0;
};

struct InfiniteTowerDataSet {
  static constexpr TableName table{"InfiniteTowerData", "infiniteTowerDataSet"};

  const InfiniteTowerLevelData* GetInfiniteTowerInfo(int id) const { return InfiniteTowerLevelList.Find(id); }
  const InfiniteTowerHeroData* GetInfiniteHeroInfo(int id) const { return InfiniteTowerHeroList.Find(id); }

  /// The level that is fought on a floor; null when either is unknown.
  const LevelInfoData* GetInfiniteTowerLevelInfoDataByLayer(int layer, InfiniteTowerDifficulty difficulty) const;

  KeyedRows<InfiniteTowerLevelData> InfiniteTowerLevelList;
  KeyedRows<InfiniteTowerHeroData> InfiniteTowerHeroList;
};

}  // namespace vextor
