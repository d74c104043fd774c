// Items, as they lie in the bag and as they are given.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

/// A buff of the account, such as more gold from battles. The buffs of a fighter are HeroBuffInfo.
struct buffInfo {
  Optional<1, int32_t> id;            // a DropBuffConfigTableData row
  Optional<2, int64_t> invalid_time;  // when it expires
  Optional<3, int32_t> remain_times;  // uses left
  Optional<4, int32_t> dislodgetype;  // BuffType: which of the two ends it
  Optional<5, int64_t> guid;
  Undeclared undeclared;
};

/// Account buffs. No message carries this list.
struct BuffInfoList {
  Repeated<1, buffInfo> bufflist;
  Undeclared undeclared;
};

/// A stack of one item, or one piece of equipment.
struct itemInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> nums;       // in rewards the amount gained, elsewhere the new total
  Optional<3, int32_t> type;       // Item_Type
  Optional<4, int32_t> itembox;    // tells single units apart in the equipment lists
  Optional<5, int32_t> existType;  // 1: a skin or portrait already owned, and converted
  Optional<6, int64_t> endTime;
  Optional<7, equipInfo> equip;  // of equipment, which is known by this guid, not by id
  Optional<8, buffInfo> buff;    // granted with the item
  Undeclared undeclared;
};

}  // namespace vextor
