// The game opens to the player step by step. These rules hold the tables against the mirror.
#pragma once

#include <functional>
#include <vector>

#include "framework/windows/WindowPage.h"
#include "game/common/Refusal.h"

namespace vextor {

struct EntranceUnlockTableData;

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

/// The player has that level, and has finished that battle level, if it is not 0.
bool HasReached(int playerLevel, int battleLevel);

// What has no row is locked, in silence.
Refusal WhyLocked(const EntranceUnlockTableData* row);
Refusal WhyLocked(WindowPage page);
Refusal WhyLocked(EnforceWindowPage popup);

/// For what is asked later, such as a jump's route.
inline std::function<Refusal()> LockOf(WindowPage page) {
  return [page] { return WhyLocked(page); };
}

/// An entrance of the mode map may be still to come, or locked.
Refusal WhyEntranceLocked(int id);

}  // namespace vextor
