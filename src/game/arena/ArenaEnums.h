// The numbers of the arena ("PVC").
#pragma once

#include <cstdint>

namespace vextor {

/// Whether the day's kill reward has been claimed.
enum pvcrewardbox : int32_t {
  PVC_REWARD_NONE = 0,
  PVC_REWARD_ALREADY = 1,
};

/// Where the revenge for an attack stands.
enum RevengeStatus : int32_t {
  RevengeStatus_No = 0,  // not yet taken
  RevengeStatus_Done_Success = 1,
  RevengeStatus_Done_Failue = 2,
  RevengeStatus_Be = 3,
  RevengeStatus_Close = 4,  // settled
};

/// How a challenge is ended. The client sends 0 either way.
enum PVCOptType : int32_t {
  PVCOPTTYPE_GET = 1,
  PVCOPTTYPE_ABANDON = 2,
};

/// What the server can be asked about opponents. No message carries it.
enum PVCQueryType : int32_t {
  PVCQUERYTYPE_SINGLE_DETAIL = 1,
  PVCQUERYTYPE_SINGLE_FIGHT = 2,
  PVCQUERYTYPE_ALL = 3,
};

}  // namespace vextor
