// The numbers of real-time matching.
#pragma once

#include <cstdint>

namespace vextor {

/// The rules of a real-time fight. The client always asks for MODE_KOF.
enum RoomMode : int32_t {
  MODE_NONE = -1,
  MODE_KOF = 2001,
};

/// What a real-time fight counts for. The client always asks for RMT_RANKING.
enum RoomMatchType : int32_t {
  RMT_NONE = -1,
  RMT_RANKING = 30003,
};

/// The pools in which the server looks for an opponent. No message carries them.
enum MatchPoolType : int32_t {
  MPT_NONE = -1,
  MPT_RANKINGSINGLE = 1,
  MPT_RANKINGSINGLE_CARE = 2,
  MPT_RANKINGSINGLE_CHAOS = 3,
};

/// How a search for an opponent can end. No message carries it.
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

}  // namespace vextor
