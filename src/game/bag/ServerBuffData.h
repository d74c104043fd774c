// The player's timed buffs, such as double experience for an hour.
#pragma once

#include "game/bag/ItemRecords.h"

namespace vextor {

class ServerBuffData {
 public:
  static void RequireData();

  /// Posts OnUpdateBuffUp.
  void SetInfos(std::vector<buffInfo> buffs);

  /// Null when there is none.
  const buffInfo* GetBuffInfoByGUID(int64_t guid) const;
  const buffInfo* GetBuffInfoById(int id) const;

  std::vector<buffInfo> infos;
};

}  // namespace vextor
