// The messages of bag.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ItemRecords.h"

namespace vextor {

struct GameMessage_CGUseItem {
  static constexpr GameMessageDefine messageId{1231};
  Required<1, int32_t> id;
  Required<2, int32_t> nums;
  Undeclared undeclared;
};

struct GameMessage_GCUseItemRET {
  static constexpr GameMessageDefine messageId{1232};
  Required<1, int32_t> result;
  Optional<2, itemInfo> fashion;
  Undeclared undeclared;
};

struct GameMessage_CGFetchBag {
  static constexpr GameMessageDefine messageId{1467};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCFetchBagRET {
  static constexpr GameMessageDefine messageId{1468};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> itemList;
  Undeclared undeclared;
};

struct GameMessage_CGGetBuffList {
  static constexpr GameMessageDefine messageId{1873};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_CGGetBuffListRET {
  static constexpr GameMessageDefine messageId{1874};
  Optional<1, int32_t> result;
  Repeated<2, buffInfo> bufflist;
  Undeclared undeclared;
};

MessageFamily BagMessages();

}  // namespace vextor
