// Levels beside the campaign: the challenge and awakening instances, and those of events.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct ChallengeInstanceTableData {
  /// The items shown as its drops.
  std::vector<int> GetDropList() const {
    std::vector<int> drops{dropmaterial1, dropmaterial2, dropmaterial3, dropmaterial4, dropmaterial5};
    std::erase(drops, 0);
    return drops;
  }

  int id = 0;
  TextId name = 0;
  std::string icon;
  std::string backpic;
  int instancetype = 0;
  int instancemod = 0;
  int limitid = 0;  ///< its InstanceUnlockTableData
  int levelgroup = 0;
  std::string bosspicture;
  int bossname = 0;
  int bossdescription = 0;
  int dropmaterial1 = 0, dropmaterial2 = 0, dropmaterial3 = 0, dropmaterial4 = 0, dropmaterial5 = 0;
  std::string bufficon;
  int buffdes = 0;
  int buffinfo = 0;
};

struct ChallengeInstanceDataSet {
  static constexpr TableName table{"ChallengeInstanceData", "challengeInstanceDataSet"};

  const ChallengeInstanceTableData* GetData(int id) const { return ChallengeInstanceList.Find(id); }

  KeyedRows<ChallengeInstanceTableData> ChallengeInstanceList;
};

struct ActivityInstanceTableData {
  void Complete() {
    drops = {dropmaterial1, dropmaterial2, dropmaterial3, dropmaterial4};
    std::erase(drops, 0);
  }

  int id = 0;
  int name = 0;
  int info = 0;
  int tag = 0;
  int explain = 0;
  int instancetype = 0;
  int limitid = 0;  ///< its InstanceUnlockTableData
  std::string opentips;
  int levelgroup = 0;
  int plotid = 0;  ///< the biography that it plays
  std::string spine;
  std::string titlepicture;
  std::string catalogpic;
  std::string picture;
  int dropmaterial1 = 0, dropmaterial2 = 0, dropmaterial3 = 0, dropmaterial4 = 0;
  std::vector<int> drops;  ///< those of the four that are not 0
  std::string displaytime;
  std::vector<std::string> comic;
  std::vector<int> comicunlock;
  int activity = 0;
  int currency = 0;
};

/// A spectator's seat in an instance's room.
struct WatchPositionTableData {
  int id = 0;
  int locktype = 0;
  int level = 0;
  int itemid = 0;
  int itemnum = 0;
};

struct ActivityInstanceDataSet {
  static constexpr TableName table{"ActivityInstanceData", "activityInstanceDataSet"};

  const ActivityInstanceTableData* GetActivityInstanceData(int id) const { return ActivityInstanceList.Find(id); }
  const ActivityInstanceTableData* GetActivityInstanceDataByPlotId(int plotId) const {
    return firstByPlot.Find(plotId);
  }

  void OnLoadFinished() {
    firstByPlot.EnterAll(ActivityInstanceList, &ActivityInstanceTableData::plotid, Duplicates::FirstWins);
  }

  KeyedRows<ActivityInstanceTableData> ActivityInstanceList;
  KeyedRows<WatchPositionTableData> WatchPositionList;

  RowIndex<ActivityInstanceTableData> firstByPlot;
};

}  // namespace vextor
