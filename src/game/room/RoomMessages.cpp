#include "game/room/RoomMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<RoomType>{ROOMTYPE_TEST};

MessageFamily RoomMessages() {
  return Family<RoomType, ReplyReEnterRoom, PreRoomType, PreRoomState, TeamOpenness, TeamGroupType, InviteReply,
                RobotInfo, PVPInfo, BattlePlayerInfo, PVPBattleInfo, GameMessage_CREnterRoom,
                GameMessage_RCEnterRoomRET, GameMessage_CRLoadComplete, GameMessage_RCLoadCompleteRET,
                GameMessage_CRHeartBeat, GameMessage_RCHeartBeatRET, GameMessage_CRLeaveRoom,
                GameMessage_RCLeaveRoomRET, GameMessage_CRSelectBattleHero, GameMessage_RCSelectBattleHeroRET,
                GameMessage_CRUpdateSelectHeroInfo, GameMessage_RCUpdateSelectHeroInfoRET,
                GameMessage_CRSelectBattleHeroReady, GameMessage_RCSelectBattleHeroReadyRET,
                GameMessage_CRCancelSelectHeroReady, GameMessage_RCCancelSelectHeroReadyRET, GameMessage_CRPVPShowHero,
                GameMessage_RCPVPShowHeroRET, GameMessage_CRReEnterRoom, GameMessage_RCReEnterRoomRET,
                GameMessage_CGReplayReEnterRoom, GameMessage_GCReplayReEnterRoomRET, PVEInstanceInfo,
                GameMessage_CGReEnterSelectHero, GameMessage_GCReEnterSelectHeroRET>();
}

}  // namespace vextor
