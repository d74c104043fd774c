#include "game/friend/FriendMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily FriendMessages() {
  return Family<FListType, FriendOperateType, FriendPointStat, FriendStatus, AccusationType, InviteReply,
                PlayerOnlineStatus, RandomPlayerListType, FriendInfo, GameMessage_CGAskFriendInfo,
                GameMessage_GCAskFriendInfoRET, GameMessage_CGOperateFriend, GameMessage_GCOperateFriendRET,
                GameMessage_CGFriendDetail, GameMessage_GCFriendDetailRET, GameMessage_CGNotifyFriend,
                GameMessage_GCNotifyFriendRET, GameMessage_CGSearchFriend, GameMessage_GCSearchFriendRET,
                GameMessage_CGAskRecentFriendInfo, GameMessage_GCAskRecentFriendInfoRET,
                GameMessage_CGRequireRandomPlayer, GameMessage_GCRequireRandomPlayerRET,
                GameMessage_CGRequireFriendPoint, GameMessage_GCRequireFriendPointRET, GameMessage_CGSendFriendPoint,
                GameMessage_GCSendFriendPointRET, GameMessage_CGAccusePlayer, GameMessage_GCAccusePlayerRET,
                GameMessage_CGOneKeyRequireFriendPoint, GameMessage_GCOneKeyRequireFriendPointRET,
                GameMessage_CGOneKeySendFriendPoint, GameMessage_GCOneKeySendFriendPointRET>();
}

}  // namespace vextor
