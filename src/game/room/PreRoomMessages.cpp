#include "game/room/PreRoomMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PreRoomMessages() {
  return Family<GameMessage_CGPreRoomStart, GameMessage_GCPreRoomStartRET, GameMessage_CGPreRoomCreate,
                PreRoomPlayerInfo, PreRoomLimitInfo, GameMessage_GCPreRoomCreateRET, GameMessage_CGPreRoomInvitePlayer,
                GameMessage_GCPreRoomInvitePlayerRET, GameMessage_CGPreRoomReplyInvite,
                GameMessage_GCPreRoomReplyInviteRET, GameMessage_CGPreRoomLeave, GameMessage_GCPreRoomLeaveRET,
                GameMessage_CGPreRoomUpdate, GameMessage_GCPreRoomUpdateRET, GameMessage_CGPreRoomBeInvited,
                GameMessage_GCPreRoomBeInvitedRET, GameMessage_CGPreRoomKickPlayer, GameMessage_GCPreRoomKickPlayerRET,
                GameMessage_CGPreRoomReject, GameMessage_GCPreRoomRejectRET, GameMessage_CGPreRoomTimeOut,
                GameMessage_GCPreRoomTimeOutRET, GameMessage_CGPreRoomReady, GameMessage_GCPreRoomReadyRET,
                GameMessage_CGPreRoomInfo, PreRoomInfo, GameMessage_GCPreRoomInfoRET, GameMessage_CGPreRoomEnter,
                GameMessage_GCPreRoomEnterRET, GameMessage_CGPreRoomOneKeyEnter, GameMessage_GCPreRoomOneKeyEnterRET,
                GameMessage_CGReqRoomInfo, GameMessage_GCReqRoomInfoRET, GameMessage_CGPreRoomOneMoreTime,
                GameMessage_GCPreRoomOneMoreTimeRET, GameMessage_CGPreRoomChangeMaster,
                GameMessage_GCPreRoomChangeMasterRET, GameMessage_CGPreRoomChangePreRoomType,
                GameMessage_GCPreRoomChangePreRoomTypeRET, GameMessage_CGPreRoomBeKickPlayer,
                GameMessage_GCPreRoomBeKickPlayerRET, GameMessage_CGPreRoomEnterGameCancel,
                GameMessage_GCPreRoomEnterGameCancelRET>();
}

}  // namespace vextor
