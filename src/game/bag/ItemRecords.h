// The protocol's records of bag.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

struct buffInfo {
  Optional<1, int32_t> id;
  Optional<2, int64_t> invalid_time;
  Optional<3, int32_t> remain_times;
  Optional<4, int32_t> dislodgetype;
  Optional<5, int64_t> guid;
  Undeclared undeclared;
};

struct BuffInfoList {
  Repeated<1, buffInfo> bufflist;
  Undeclared undeclared;
};

struct itemInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> nums;
  Optional<3, int32_t> type;
  Optional<4, int32_t> itembox;
  Optional<5, int32_t> existType;
  Optional<6, int64_t> endTime;
  Optional<7, equipInfo> equip;
  Optional<8, buffInfo> buff;
  Undeclared undeclared;
};

}  // namespace vextor
