// What a player needs to enter a page, a popup, a place on the map or an instance, and when these are open.
#pragma once

#include <chrono>

#include "framework/tables/InterfaceTables.h"

namespace vextor {

struct EntranceUnlockTableData {
  int id = 0;
  std::string window;               ///< a page or a popup
  int unlocklv = 0;                 ///< the lowest player level
  int unlocklevel = 0;              ///< a battle level to be finished first, or 0
  std::vector<int> unlockfunction;  ///< entrances of which one must be unlocked
  std::string prompt_des;           ///< text key, shown while it is locked
};

/// The switch of a place on the map, unless the server sends its own.
struct EntranceOpenTableData {
  int id = 0;      ///< an entrance's
  int isopen = 0;  ///< 1 means closed: "coming soon"
};

/// When a system is open. A rule's type is 1 daily, 2 on the weekdays of its list (0 and 7 are Sunday), 3 on those days
/// of the month; an empty list is every day. Times are "12:00" or "12:00:00", both ends included.
struct DailySystemControlTableData {
  int id = 0;        ///< 1 live matches, 2 the arena
  int opentype = 0;  ///< 0: always open
  std::vector<int> openparam;
  std::string openstarttime1, openendtime1;
  std::string openstarttime2, openendtime2;
  int closetype1 = 0;  ///< 0: no closing
  std::vector<int> closeparam1;
  std::string closestarttime1, closeendtime1;
  int closetype2 = 0;
  std::vector<int> closeparam2;
  std::string closestarttime2, closeendtime2;
};

struct EntranceUnlockDataSet {
  static constexpr TableName table{"EntranceUnlockData", "entranceUnlockDataSet"};

  using Moment = std::chrono::local_time<std::chrono::milliseconds>;

  /// Times of day.
  struct Period {
    std::chrono::seconds start, end;
  };
  using PeriodsBySystem = std::unordered_map<int, std::vector<Period>>;

  const EntranceUnlockTableData* GetEntranceUnlockData(int id) const { return EntranceUnlockList.Find(id); }
  const EntranceUnlockTableData* GetEntranceUnlockData(WindowPage page) const {
    return byWindow.Find(WindowKey::Of(page));
  }
  const EntranceUnlockTableData* GetEntranceUnlockData(EnforceWindowPage popup) const {
    return byWindow.Find(WindowKey::Of(popup));
  }
  const DailySystemControlTableData* GetDailySystemData(int id) const { return DailySystemControlList.Find(id); }
  const EntranceOpenTableData* GetEntranceOpenData(int id) const { return EntranceOpenList.Find(id); }

  // `now` is the game's clock; false for a system without a row. Each closing rule holds in both closing periods.
  bool IsInOpenTime(int id, Moment now) const;
  bool IsInCloseTime1(int id, Moment now) const;
  bool IsInCloseTime2(int id, Moment now) const;

  void OnLoadFinished();

  KeyedRows<EntranceUnlockTableData, &EntranceUnlockTableData::id, Duplicates::Reported> EntranceUnlockList;
  KeyedRows<DailySystemControlTableData, &DailySystemControlTableData::id, Duplicates::Reported> DailySystemControlList;
  KeyedRows<EntranceOpenTableData> EntranceOpenList;

  RowIndex<EntranceUnlockTableData> byWindow;
  PeriodsBySystem openTimes, closeTimes;
};

/// A rule that instances, rooms and modes share.
struct InstanceUnlockTableData {
  int id = 0;
  int multi = 0;
  int unlocklv = 0;  ///< the lowest player level
  int groupId = 0;
  int oddevenopen = 0;        ///< 1: odd days of the month only, 2: even days only
  int unlocklevel = 0;        ///< a battle level that must no longer be locked
  std::vector<int> weekopen;  ///< 1 Monday to 7 Sunday
  int buytime = 0;
  int openmaterial = 0;
  int num = 0;
  std::string starttime;
  std::string endtime;
  int showduration = 0;
  std::string lockprompt;  ///< text key, shown while the rule is not met
};

using InstanceUnlockLocalTableData = InstanceUnlockTableData;

struct InstanceUnlockDataSet {
  static constexpr TableName table{"InstanceUnlockData", "instanceUnlockDataSet"};

  const InstanceUnlockTableData* GetInstanceUnlockData(int id) const { return InstanceUnlockList.Find(id); }
  const InstanceUnlockLocalTableData* GetInstanceUnlockLocalData(int id) const {
    return InstanceUnlockLocalList.Find(id);
  }

  KeyedRows<InstanceUnlockTableData> InstanceUnlockList;
  KeyedRows<InstanceUnlockLocalTableData> InstanceUnlockLocalList;
};

}  // namespace vextor
