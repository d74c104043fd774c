#include "game/bag/BagMessages.h"

#include "framework/protocol/Family.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

MessageFamily BagMessages() {
  return Family<Item_Type, ExtendType, BuffType, BuffEffectType, buffInfo, BuffInfoList, itemInfo, expChange,
                rewardsInfo, rewardsdata, HeroAttrInfo, GameMessage_CGFetchBag, GameMessage_GCFetchBagRET,
                GameMessage_CGGetBuffList, GameMessage_CGGetBuffListRET, GameMessage_CGUseItem,
                GameMessage_GCUseItemRET>();
}

}  // namespace vextor
