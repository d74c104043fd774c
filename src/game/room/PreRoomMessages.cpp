#include "game/room/PreRoomMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PreRoomMessages() {
  return Family<
      PreRoomLimitInfo, PreRoomPlayerInfo, PreRoomInfo, GameMessage_CGPreRoomInfo, GameMessage_GCPreRoomInfoRET,
      GameMessage_CGPreRoomCreate, GameMessage_GCPreRoomCreateRET, GameMessage_CGPreRoomEnter,
      GameMessage_GCPreRoomEnterRET, GameMessage_CGPreRoomOneKeyEnter, GameMessage_GCPreRoomOneKeyEnterRET,
      GameMessage_CGPreRoomLeave, GameMessage_GCPreRoomLeaveRET, GameMessage_CGPreRoomTimeOut,
      GameMessage_GCPreRoomTimeOutRET, GameMessage_CGPreRoomInvitePlayer, GameMessage_GCPreRoomInvitePlayerRET,
      GameMessage_CGPreRoomBeInvited, GameMessage_GCPreRoomBeInvitedRET, GameMessage_CGPreRoomReplyInvite,
      GameMessage_GCPreRoomReplyInviteRET, GameMessage_CGPreRoomReject, GameMessage_GCPreRoomRejectRET,
      GameMessage_CGPreRoomChangePreRoomType, GameMessage_GCPreRoomChangePreRoomTypeRET,
      GameMessage_CGPreRoomChangeMaster, GameMessage_GCPreRoomChangeMasterRET, GameMessage_CGPreRoomKickPlayer,
      GameMessage_GCPreRoomKickPlayerRET, GameMessage_CGPreRoomBeKickPlayer, GameMessage_GCPreRoomBeKickPlayerRET,
      GameMessage_CGPreRoomReady, GameMessage_GCPreRoomReadyRET, GameMessage_CGPreRoomStart,
      GameMessage_GCPreRoomStartRET, GameMessage_CGPreRoomUpdate, GameMessage_GCPreRoomUpdateRET,
      GameMessage_CGPreRoomOneMoreTime, GameMessage_GCPreRoomOneMoreTimeRET, GameMessage_CGReqRoomInfo,
      GameMessage_GCReqRoomInfoRET, GameMessage_CGPreRoomEnterGameCancel, GameMessage_GCPreRoomEnterGameCancelRET>();
}

}  // namespace vextor
