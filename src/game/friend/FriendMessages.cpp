#include "game/friend/FriendMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily FriendMessages() {
  return Family<FriendStatus, PlayerOnlineStatus, FriendOperateType, FriendPointStat, FListType, RandomPlayerListType,
                AccusationType, FriendInfo, GameMessage_CGAskFriendInfo, GameMessage_GCAskFriendInfoRET,
                GameMessage_CGOperateFriend, GameMessage_GCOperateFriendRET, GameMessage_CGNotifyFriend,
                GameMessage_GCNotifyFriendRET, GameMessage_CGAccusePlayer, GameMessage_GCAccusePlayerRET,
                GameMessage_CGSearchFriend, GameMessage_GCSearchFriendRET, GameMessage_CGRequireRandomPlayer,
                GameMessage_GCRequireRandomPlayerRET, GameMessage_CGAskRecentFriendInfo,
                GameMessage_GCAskRecentFriendInfoRET, GameMessage_CGFriendDetail, GameMessage_GCFriendDetailRET,
                GameMessage_CGSendFriendPoint, GameMessage_GCSendFriendPointRET, GameMessage_CGOneKeySendFriendPoint,
                GameMessage_GCOneKeySendFriendPointRET, GameMessage_CGRequireFriendPoint,
                GameMessage_GCRequireFriendPointRET, GameMessage_CGOneKeyRequireFriendPoint,
                GameMessage_GCOneKeyRequireFriendPointRET>();
}

}  // namespace vextor
