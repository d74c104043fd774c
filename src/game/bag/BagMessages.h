// The bag and the account's buffs.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ItemRecords.h"

namespace vextor {

/// Asks for the whole bag.
struct GameMessage_CGFetchBag {
  static constexpr GameMessageDefine messageId{1467};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// Everything that the player holds, equipment included.
struct GameMessage_GCFetchBagRET {
  static constexpr GameMessageDefine messageId{1468};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> itemList;
  Undeclared undeclared;
};

/// Asks for the account's buffs: after login, and whenever a reward carries one.
struct GameMessage_CGGetBuffList {
  static constexpr GameMessageDefine messageId{1873};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// All buffs in force. It comes from the server, despite its name.
struct GameMessage_CGGetBuffListRET {
  static constexpr GameMessageDefine messageId{1874};
  Optional<1, int32_t> result;
  Repeated<2, buffInfo> bufflist;
  Undeclared undeclared;
};

/// Would use items. The client never sends it.
struct GameMessage_CGUseItem {
  static constexpr GameMessageDefine messageId{1231};
  static constexpr bool spends = true;
  Required<1, int32_t> id;
  Required<2, int32_t> nums;
  Undeclared undeclared;
};

/// The skin that using an item gave.
struct GameMessage_GCUseItemRET {
  static constexpr GameMessageDefine messageId{1232};
  Required<1, int32_t> result;
  Optional<2, itemInfo> fashion;
  Undeclared undeclared;
};

MessageFamily BagMessages();

}  // namespace vextor
