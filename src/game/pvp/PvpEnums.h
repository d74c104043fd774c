// The protocol's enums of pvp.
#pragma once

#include <cstdint>

namespace vextor {

enum MatchPoolType : int32_t {
  MPT_NONE = -1,
  MPT_RANKINGSINGLE = 1,
  MPT_RANKINGSINGLE_CARE = 2,
  MPT_RANKINGSINGLE_CHAOS = 3,
};

enum MatchState : int32_t {
  MS_SUCCESS = 0,
  MS_FAILED = 1,
  MS_CANCEL = 2,
  MS_REINMATCHING = 3,
  MS_OFFLINE = 4,
  MS_UPDATE = 5,
  MS_RECONNECT = 6,
  MS_ACTIVITYEND = 7,
  MS_OVERTIME = 8,
  MS_CHANGEPOOL = 9,
};

enum RoomMatchType : int32_t {
  RMT_NONE = -1,
  RMT_RANKING = 30003,
};

enum RoomMode : int32_t {
  MODE_NONE = -1,
  MODE_KOF = 2001,
};

}  // namespace vextor
