#include "game/bag/BagMessages.h"

#include "framework/protocol/Family.h"
#include "game/bag/RewardRecords.h"

namespace vextor {

MessageFamily BagMessages() {
  return Family<Item_Type, ExtendType, BuffEffectType, BuffType, buffInfo, BuffInfoList, itemInfo, expChange,
                HeroAttrInfo, rewardsInfo, rewardsdata, GameMessage_CGUseItem, GameMessage_GCUseItemRET,
                GameMessage_CGFetchBag, GameMessage_GCFetchBagRET, GameMessage_CGGetBuffList,
                GameMessage_CGGetBuffListRET>();
}

}  // namespace vextor
