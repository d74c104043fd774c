// The game opens to the player step by step. These checks hold the tables' rules against the mirror.
#pragma once

#include <vector>

#include "framework/windows/WindowPage.h"

namespace vextor {

struct EntranceUnlockTableData;
struct PlotPointConectDataTable;
struct ShopData;

/// The server's switches for the entrances of the mode map. Once it has sent some, they replace the tables there.
class ServerEntranceOpen {
 public:
  void InitEntranceData(std::vector<int> ids, std::vector<int> switches);

  bool Known() const { return !ids_.empty() && !switches_.empty(); }
  bool Closed(int id) const;

  const std::vector<int>& GetEnterUnockIdList() const { return ids_; }
  const std::vector<int>& GetEnterUnlockSwitchList() const { return switches_; }

 private:
  std::vector<int> ids_, switches_;  // side by side, as the server sends them
};

/// Whether a toast tells the player why something is locked.
enum class LockWarning { Silent, Show };
constexpr LockWarning WarningIf(bool show) { return show ? LockWarning::Show : LockWarning::Silent; }

/// What has no row is locked.
bool WindowIsLock(const EntranceUnlockTableData* unlockData);
bool WindowIsLock(WindowPage page, LockWarning warning = LockWarning::Silent);
bool WindowIsLock(EnforceWindowPage popup, LockWarning warning = LockWarning::Silent);

/// Whether an entrance of the mode map is still to come, or locked.
bool MainMapEntranceIsLock(int id, LockWarning warning = LockWarning::Silent);

bool ShopIsLock(const ShopData* shop);

/// How far the hero biography that is being played has come.
struct PlotProgress {
  int difficult = 0;
  std::vector<int> finishedHistory;
};

/// Whether the option at `index` of a branching point may be chosen. A condition that cannot be read is reported.
bool CheckCondition(const PlotPointConectDataTable& connectData, int index, const PlotProgress* story);
bool CheckCondition(const PlotPointConectDataTable& connectData, int index);  ///< in the biography being played

}  // namespace vextor
