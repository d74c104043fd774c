// The messages of room.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendRecords.h"
#include "game/room/RoomEnums.h"

namespace vextor {

struct GameMessage_CGPreRoomStart {
  static constexpr GameMessageDefine messageId{1037};
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomStartRET {
  static constexpr GameMessageDefine messageId{1038};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> nopassplayers;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomCreate {
  static constexpr GameMessageDefine messageId{1151};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> lvllimitdown;
  Optional<3, int32_t> lvllimitup;
  Optional<4, int32_t> openness;
  Undeclared undeclared;
};

struct PreRoomPlayerInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> portrait;
  Optional<3, int32_t> portraitframe;
  Optional<4, std::string> name;
  Optional<5, bool> ismaster;
  Optional<7, int32_t> level;
  Optional<9, bool> ready;
  Optional<10, int64_t> guildid;
  Optional<11, std::string> guildname;
  Optional<12, int32_t> onlinestatus;
  Undeclared undeclared;
};

struct PreRoomLimitInfo {
  Optional<1, int32_t> lvllimitdown;
  Optional<2, int32_t> lvllimitup;
  Optional<3, int32_t> openness;
  Optional<4, int64_t> remainingsecs;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomCreateRET {
  static constexpr GameMessageDefine messageId{1152};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, PreRoomPlayerInfo> playerinfo;
  Optional<4, PreRoomLimitInfo> limitinfo;
  Optional<5, int32_t> preroomdataid;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomInvitePlayer {
  static constexpr GameMessageDefine messageId{1153};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> playerguid;
  Optional<3, int32_t> preroomdataid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomInvitePlayerRET {
  static constexpr GameMessageDefine messageId{1154};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomReplyInvite {
  static constexpr GameMessageDefine messageId{1155};
  Optional<1, int64_t> preroomid;
  Optional<2, int32_t> reply;
  Optional<3, int64_t> inviter;
  Optional<5, int32_t> preroomdataid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomReplyInviteRET {
  static constexpr GameMessageDefine messageId{1156};
  Optional<1, int32_t> result;
  Repeated<2, PreRoomPlayerInfo> infos;
  Optional<3, int32_t> preroomdataid;
  Optional<4, int32_t> reply;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Optional<6, int64_t> preroomid;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomLeave {
  static constexpr GameMessageDefine messageId{1157};
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomLeaveRET {
  static constexpr GameMessageDefine messageId{1158};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomUpdate {
  static constexpr GameMessageDefine messageId{1161};
  Optional<1, bool> ready;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomUpdateRET {
  static constexpr GameMessageDefine messageId{1162};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomBeInvited {
  static constexpr GameMessageDefine messageId{1163};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomBeInvitedRET {
  static constexpr GameMessageDefine messageId{1164};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, std::string> playername;
  Optional<5, int32_t> preroomdataid;
  Optional<6, int32_t> playerlevel;
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomKickPlayer {
  static constexpr GameMessageDefine messageId{1165};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> kickguid;
  Optional<3, int32_t> preroomdataid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomKickPlayerRET {
  static constexpr GameMessageDefine messageId{1166};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, int64_t> kickguid;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomReject {
  static constexpr GameMessageDefine messageId{1167};
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomRejectRET {
  static constexpr GameMessageDefine messageId{1168};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, std::string> playername;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomTimeOut {
  static constexpr GameMessageDefine messageId{1169};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomTimeOutRET {
  static constexpr GameMessageDefine messageId{1170};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomReady {
  static constexpr GameMessageDefine messageId{1171};
  Optional<1, bool> ready;
  Optional<2, int64_t> preroomid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomReadyRET {
  static constexpr GameMessageDefine messageId{1172};
  Optional<1, int32_t> result;
  Optional<2, bool> ready;
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomInfo {
  static constexpr GameMessageDefine messageId{1295};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> preroomtype;
  Optional<3, int32_t> instanceid;
  Undeclared undeclared;
};

struct PreRoomInfo {
  Optional<1, int64_t> preroomid;
  Repeated<2, FriendInfo> teaminfo;
  Optional<3, int32_t> preroomdataid;
  Optional<4, int64_t> masterguid;
  Optional<5, std::string> mastername;
  Optional<6, int32_t> levellimit;
  Optional<7, int32_t> lvllimitdown;
  Optional<8, int32_t> lvllimitup;
  Optional<9, int32_t> openness;
  Optional<10, int32_t> preroomstate;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomInfoRET {
  static constexpr GameMessageDefine messageId{1296};
  Optional<1, int32_t> result;
  Repeated<2, vextor::PreRoomInfo> PreRoomInfo;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomEnter {
  static constexpr GameMessageDefine messageId{1297};
  Optional<1, int64_t> preroomid;
  Optional<2, bool> ready;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomEnterRET {
  static constexpr GameMessageDefine messageId{1298};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomOneKeyEnter {
  static constexpr GameMessageDefine messageId{1299};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> preroomtype;
  Optional<3, int32_t> instanceid;
  Optional<4, bool> ready;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomOneKeyEnterRET {
  static constexpr GameMessageDefine messageId{1300};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

struct GameMessage_CGReqRoomInfo {
  static constexpr GameMessageDefine messageId{1301};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCReqRoomInfoRET {
  static constexpr GameMessageDefine messageId{1302};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int32_t> roomserverid;
  Optional<4, int64_t> roomguid;
  Optional<5, int32_t> roomtype;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomOneMoreTime {
  static constexpr GameMessageDefine messageId{1327};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomOneMoreTimeRET {
  static constexpr GameMessageDefine messageId{1328};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomChangeMaster {
  static constexpr GameMessageDefine messageId{1537};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> targetguid;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomChangeMasterRET {
  static constexpr GameMessageDefine messageId{1538};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomChangePreRoomType {
  static constexpr GameMessageDefine messageId{1539};
  Optional<1, int64_t> preroomid;
  Optional<2, int32_t> preroomdataid;
  Optional<3, int32_t> lvllimitdown;
  Optional<4, int32_t> lvllimitup;
  Optional<5, int32_t> openness;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomChangePreRoomTypeRET {
  static constexpr GameMessageDefine messageId{1540};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Repeated<4, std::string> playernamelist;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Optional<6, int32_t> preroomdataid;
  Repeated<7, int64_t> nopassplayers;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomBeKickPlayer {
  static constexpr GameMessageDefine messageId{1561};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomBeKickPlayerRET {
  static constexpr GameMessageDefine messageId{1562};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGPreRoomEnterGameCancel {
  static constexpr GameMessageDefine messageId{1563};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPreRoomEnterGameCancelRET {
  static constexpr GameMessageDefine messageId{1564};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily PreRoomMessages();

}  // namespace vextor
