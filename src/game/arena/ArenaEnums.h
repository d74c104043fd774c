// The protocol's enums of arena.
#pragma once

#include <cstdint>

namespace vextor {

enum PVCOptType : int32_t {
  PVCOPTTYPE_GET = 1,
  PVCOPTTYPE_ABANDON = 2,
};

enum PVCQueryType : int32_t {
  PVCQUERYTYPE_SINGLE_DETAIL = 1,
  PVCQUERYTYPE_SINGLE_FIGHT = 2,
  PVCQUERYTYPE_ALL = 3,
};

enum pvcrewardbox : int32_t {
  PVC_REWARD_NONE = 0,
  PVC_REWARD_ALREADY = 1,
};

enum RevengeStatus : int32_t {
  RevengeStatus_No = 0,
  RevengeStatus_Done_Success = 1,
  RevengeStatus_Done_Failue = 2,
  RevengeStatus_Be = 3,
  RevengeStatus_Close = 4,
};

}  // namespace vextor
