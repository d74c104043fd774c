// Friends, the points that they give each other every day, and blocking those who are none.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendEnums.h"
#include "game/friend/FriendRecords.h"
#include "game/player/PlayerRecords.h"
#include "game/pvp/PvpRecords.h"

namespace vextor {

/// Asks for the friend lists.
struct GameMessage_CGAskFriendInfo {
  static constexpr GameMessageDefine messageId{1135};
  Optional<1, int32_t> type;  // FListType; always 0
  Undeclared undeclared;
};

/// Friends and applications both ways, told apart by friendtype.
struct GameMessage_GCAskFriendInfoRET {
  static constexpr GameMessageDefine messageId{1136};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;  // above 0: only their online states count
  Repeated<3, FriendInfo> friendinfo;
  Repeated<4, FriendInfo> accusationinfo;  // the blocked
  Undeclared undeclared;
};

/// Applies, accepts, refuses or parts.
struct GameMessage_CGOperateFriend {
  static constexpr GameMessageDefine messageId{1137};
  Optional<1, int32_t> operation;  // FriendOperateType
  Optional<2, int64_t> playerguid;
  Undeclared undeclared;
};

/// The operation is done.
struct GameMessage_GCOperateFriendRET {
  static constexpr GameMessageDefine messageId{1138};
  Optional<1, int32_t> result;
  Optional<2, int32_t> operation;  // FriendOperateType
  Optional<3, int64_t> playerguid;
  Optional<4, int32_t> friendcount;
  Undeclared undeclared;
};

/// Never sent: what others do comes unasked.
struct GameMessage_CGNotifyFriend {
  static constexpr GameMessageDefine messageId{1141};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Another player has done something about this friendship.
struct GameMessage_GCNotifyFriendRET {
  static constexpr GameMessageDefine messageId{1142};
  Optional<1, int32_t> operation;  // FriendOperateType
  Optional<2, FriendInfo> applyerinfo;
  Optional<4, int32_t> friendcount;
  Undeclared undeclared;
};

/// Reports, blocks or unblocks a player.
struct GameMessage_CGAccusePlayer {
  static constexpr GameMessageDefine messageId{1891};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> opstype;          // AccusationType
  Optional<3, int32_t> reason;           // from 1, in the report window's order; 0 for none
  Optional<4, std::string> description;  // the chat message complained of
  Undeclared undeclared;
};

/// The player who joins or leaves the blocked.
struct GameMessage_GCAccusePlayerRET {
  static constexpr GameMessageDefine messageId{1892};
  Optional<1, int32_t> result;
  Optional<2, int32_t> opstype;  // AccusationType
  Optional<3, int32_t> reason;
  Optional<4, FriendInfo> accusationinfo;
  Undeclared undeclared;
};

// Finding people

/// Searches by guid if the typed text is a number, else by name.
struct GameMessage_CGSearchFriend {
  static constexpr GameMessageDefine messageId{1143};
  Optional<1, int64_t> guid;
  Optional<2, std::string> playername;
  Undeclared undeclared;
};

/// The players found.
struct GameMessage_GCSearchFriendRET {
  static constexpr GameMessageDefine messageId{1144};
  Optional<1, int32_t> result;
  Repeated<2, FriendInfo> playerinfo;
  Undeclared undeclared;
};

/// Asks for strangers to befriend.
struct GameMessage_CGRequireRandomPlayer {
  static constexpr GameMessageDefine messageId{1761};
  Optional<1, int32_t> ranType;  // RandomPlayerListType; always 1
  Undeclared undeclared;
};

/// The strangers suggested.
struct GameMessage_GCRequireRandomPlayerRET {
  static constexpr GameMessageDefine messageId{1762};
  Optional<1, int32_t> result;
  Optional<2, int32_t> ranType;  // RandomPlayerListType
  Repeated<3, vextor::FriendInfo> FriendInfo;
  Undeclared undeclared;
};

/// Asks for the players met lately, to invite them into a team room.
struct GameMessage_CGAskRecentFriendInfo {
  static constexpr GameMessageDefine messageId{1565};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The players met lately.
struct GameMessage_GCAskRecentFriendInfoRET {
  static constexpr GameMessageDefine messageId{1566};
  Optional<1, int32_t> result;
  Repeated<3, FriendInfo> friendinfo;
  Undeclared undeclared;
};

/// Would ask for more about a player. The client never sends it.
struct GameMessage_CGFriendDetail {
  static constexpr GameMessageDefine messageId{1139};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// That player's account and standing. Nobody listens.
struct GameMessage_GCFriendDetailRET {
  static constexpr GameMessageDefine messageId{1140};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Optional<3, MatchingInfo> matchinginfo;
  Undeclared undeclared;
};

// Friend points

/// Gives a friend the day's point.
struct GameMessage_CGSendFriendPoint {
  static constexpr GameMessageDefine messageId{1765};
  Optional<1, int64_t> friendguid;
  Undeclared undeclared;
};

/// The point is given.
struct GameMessage_GCSendFriendPointRET {
  static constexpr GameMessageDefine messageId{1766};
  Optional<1, int32_t> result;
  Optional<2, int64_t> friendguid;
  Optional<3, int32_t> sendcount;
  Undeclared undeclared;
};

/// Gives one to every friend who has none yet. It is sent empty.
struct GameMessage_CGOneKeySendFriendPoint {
  static constexpr GameMessageDefine messageId{1943};
  Optional<1, int32_t> countleft;
  Undeclared undeclared;
};

/// The friends who got one.
struct GameMessage_GCOneKeySendFriendPointRET {
  static constexpr GameMessageDefine messageId{1944};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> friendguid;
  Optional<3, int32_t> sendcount;
  Undeclared undeclared;
};

/// Collects the point that a friend gave.
struct GameMessage_CGRequireFriendPoint {
  static constexpr GameMessageDefine messageId{1763};
  Optional<1, int64_t> friendguid;
  Undeclared undeclared;
};

/// The point is collected.
struct GameMessage_GCRequireFriendPointRET {
  static constexpr GameMessageDefine messageId{1764};
  Optional<1, int32_t> result;
  Optional<2, int64_t> friendguid;
  Optional<3, int32_t> token_6;  // the player's friend points
  Optional<4, int32_t> receivecount;
  Undeclared undeclared;
};

/// Collects all that wait. It is sent empty.
struct GameMessage_CGOneKeyRequireFriendPoint {
  static constexpr GameMessageDefine messageId{1941};
  Optional<1, int32_t> countleft;
  Undeclared undeclared;
};

/// The friends whose points were collected.
struct GameMessage_GCOneKeyRequireFriendPointRET {
  static constexpr GameMessageDefine messageId{1942};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> friendguid;
  Optional<3, int32_t> token_6;  // the player's friend points
  Optional<4, int32_t> receivecount;
  Undeclared undeclared;
};

MessageFamily FriendMessages();

}  // namespace vextor
