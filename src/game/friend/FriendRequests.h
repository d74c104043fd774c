// The requests about friends.
#pragma once

#include "framework/network/Send.h"
#include "game/friend/FriendMessages.h"

namespace vextor {

inline void SendMsgAskFriendInfo() { Send(GameMessage_CGAskFriendInfo{.type = FListType_Friend}); }
inline void SendMsgAskRecentFriendInfo() { Send(GameMessage_CGAskRecentFriendInfo{}); }

/// As SendMsgAskFriendInfo, without the waiting screen.
inline void SendMsgChatAskFriendInfo() {
  Send(GameMessage_CGAskFriendInfo{.type = FListType_Friend}, {.awaitReply = false});
}

// Friendships. The first two are refused while the list is full.
void SendMsgApplyFriend(int64_t guid);
void SendMsgAgreeApplyFriend(int64_t guid);
inline void OperateFriend(int operation, int64_t guid) {
  Send(GameMessage_CGOperateFriend{.operation = operation, .playerguid = guid});
}
inline void SendMsgDelFriend(int64_t guid) { OperateFriend(FRO_DEL, guid); }
inline void SendMsgRefuseApplyFriend(int64_t guid) { OperateFriend(FRO_REFUSE_APPLY, guid); }
inline void SendMsgRefuseAllApplyFriend() { Send(GameMessage_CGOperateFriend{.operation = FRO_REFUSE_ALL}); }
inline void SendMsgForbidApplyFriend() { Send(GameMessage_CGOperateFriend{.operation = FRO_FORBID_APPLY}); }
inline void SendMsgAllowApplyFriend() { Send(GameMessage_CGOperateFriend{.operation = FRO_ALLOW_APPLY}); }

// Finding people.
inline void SendMsgSearchFriend(int64_t guid) { Send(GameMessage_CGSearchFriend{.guid = guid}); }
inline void SendMsgSearchFriend(const std::string& name) { Send(GameMessage_CGSearchFriend{.playername = name}); }
inline void SendMsgRequireRandomPlayer() {
  Send(GameMessage_CGRequireRandomPlayer{.ranType = RandomPlayerList_RecommendFriend});
}

// Points.
inline void SendMsgRequireFriendPoint(int64_t guid) { Send(GameMessage_CGRequireFriendPoint{.friendguid = guid}); }
inline void SendMsgSendFriendPoint(int64_t guid) { Send(GameMessage_CGSendFriendPoint{.friendguid = guid}); }
inline void SendOneKeyRequireFriendPoint() { Send(GameMessage_CGOneKeyRequireFriendPoint{}); }
inline void SendOneKeySendFriendPoint() { Send(GameMessage_CGOneKeySendFriendPoint{}); }

/// `type` is an AccusationType, `said` what is complained of.
inline void SendMsgAccusePlayer(int64_t guid, int type, int reason, const std::string& said) {
  Send(GameMessage_CGAccusePlayer{.playerguid = guid, .opstype = type, .reason = reason, .description = said});
}

}  // namespace vextor
