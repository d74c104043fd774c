// The messages of friend.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendEnums.h"
#include "game/friend/FriendRecords.h"
#include "game/player/PlayerRecords.h"
#include "game/pvp/PvpRecords.h"

namespace vextor {

struct GameMessage_CGAskFriendInfo {
  static constexpr GameMessageDefine messageId{1135};
  Optional<1, int32_t> type;
  Undeclared undeclared;
};

struct GameMessage_GCAskFriendInfoRET {
  static constexpr GameMessageDefine messageId{1136};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;
  Repeated<3, FriendInfo> friendinfo;
  Repeated<4, FriendInfo> accusationinfo;
  Undeclared undeclared;
};

struct GameMessage_CGOperateFriend {
  static constexpr GameMessageDefine messageId{1137};
  Optional<1, int32_t> operation;
  Optional<2, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCOperateFriendRET {
  static constexpr GameMessageDefine messageId{1138};
  Optional<1, int32_t> result;
  Optional<2, int32_t> operation;
  Optional<3, int64_t> playerguid;
  Optional<4, int32_t> friendcount;
  Undeclared undeclared;
};

struct GameMessage_CGFriendDetail {
  static constexpr GameMessageDefine messageId{1139};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCFriendDetailRET {
  static constexpr GameMessageDefine messageId{1140};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Optional<3, MatchingInfo> matchinginfo;
  Undeclared undeclared;
};

struct GameMessage_CGNotifyFriend {
  static constexpr GameMessageDefine messageId{1141};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCNotifyFriendRET {
  static constexpr GameMessageDefine messageId{1142};
  Optional<1, int32_t> operation;
  Optional<2, FriendInfo> applyerinfo;
  Optional<4, int32_t> friendcount;
  Undeclared undeclared;
};

struct GameMessage_CGSearchFriend {
  static constexpr GameMessageDefine messageId{1143};
  Optional<1, int64_t> guid;
  Optional<2, std::string> playername;
  Undeclared undeclared;
};

struct GameMessage_GCSearchFriendRET {
  static constexpr GameMessageDefine messageId{1144};
  Optional<1, int32_t> result;
  Repeated<2, FriendInfo> playerinfo;
  Undeclared undeclared;
};

struct GameMessage_CGAskRecentFriendInfo {
  static constexpr GameMessageDefine messageId{1565};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCAskRecentFriendInfoRET {
  static constexpr GameMessageDefine messageId{1566};
  Optional<1, int32_t> result;
  Repeated<3, FriendInfo> friendinfo;
  Undeclared undeclared;
};

struct GameMessage_CGRequireRandomPlayer {
  static constexpr GameMessageDefine messageId{1761};
  Optional<1, int32_t> ranType;
  Undeclared undeclared;
};

struct GameMessage_GCRequireRandomPlayerRET {
  static constexpr GameMessageDefine messageId{1762};
  Optional<1, int32_t> result;
  Optional<2, int32_t> ranType;
  Repeated<3, vextor::FriendInfo> FriendInfo;
  Undeclared undeclared;
};

struct GameMessage_CGRequireFriendPoint {
  static constexpr GameMessageDefine messageId{1763};
  Optional<1, int64_t> friendguid;
  Undeclared undeclared;
};

struct GameMessage_GCRequireFriendPointRET {
  static constexpr GameMessageDefine messageId{1764};
  Optional<1, int32_t> result;
  Optional<2, int64_t> friendguid;
  Optional<3, int32_t> token_6;
  Optional<4, int32_t> receivecount;
  Undeclared undeclared;
};

struct GameMessage_CGSendFriendPoint {
  static constexpr GameMessageDefine messageId{1765};
  Optional<1, int64_t> friendguid;
  Undeclared undeclared;
};

struct GameMessage_GCSendFriendPointRET {
  static constexpr GameMessageDefine messageId{1766};
  Optional<1, int32_t> result;
  Optional<2, int64_t> friendguid;
  Optional<3, int32_t> sendcount;
  Undeclared undeclared;
};

struct GameMessage_CGAccusePlayer {
  static constexpr GameMessageDefine messageId{1891};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> opstype;
  Optional<3, int32_t> reason;
  Optional<4, std::string> description;
  Undeclared undeclared;
};

struct GameMessage_GCAccusePlayerRET {
  static constexpr GameMessageDefine messageId{1892};
  Optional<1, int32_t> result;
  Optional<2, int32_t> opstype;
  Optional<3, int32_t> reason;
  Optional<4, FriendInfo> accusationinfo;
  Undeclared undeclared;
};

struct GameMessage_CGOneKeyRequireFriendPoint {
  static constexpr GameMessageDefine messageId{1941};
  Optional<1, int32_t> countleft;
  Undeclared undeclared;
};

struct GameMessage_GCOneKeyRequireFriendPointRET {
  static constexpr GameMessageDefine messageId{1942};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> friendguid;
  Optional<3, int32_t> token_6;
  Optional<4, int32_t> receivecount;
  Undeclared undeclared;
};

struct GameMessage_CGOneKeySendFriendPoint {
  static constexpr GameMessageDefine messageId{1943};
  Optional<1, int32_t> countleft;
  Undeclared undeclared;
};

struct GameMessage_GCOneKeySendFriendPointRET {
  static constexpr GameMessageDefine messageId{1944};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> friendguid;
  Optional<3, int32_t> sendcount;
  Undeclared undeclared;
};

MessageFamily FriendMessages();

}  // namespace vextor
