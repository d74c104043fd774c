/*
 * Gathers the messages of both kinds of duel into one family, which AddPvp registers with the
 * client.
 */
#include "game/pvp/DuelMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

// Requests that are never sent are listed beside their replies. Records carried inside messages,
// such as TeamDetailInfo and FriendInfo, are not listed here.
MessageFamily DuelMessages() {
  return Family<GameMessage_CGFriendPVPInvite, GameMessage_GCFriendPVPInviteRET, GameMessage_CGFriendPVPAgree,
                GameMessage_GCFriendPVPAgreeRET, GameMessage_CGFriendPVPCancel, GameMessage_GCFriendPVPCancelRET,
                GameMessage_CGFriendPVPRoom, GameMessage_GCFriendPVPRoomRET, GameMessage_CGFriendPVPResult,
                GameMessage_GCFriendPVPResultRET, GameMessage_CGInvitePVP, GameMessage_GCInvitePVPRET,
                GameMessage_CGBeInvitePVP, GameMessage_GCBeInvitePVPRET, GameMessage_CGReplyInvitePVP,
                GameMessage_GCReplyInvitePVPRET, GameMessage_CGInvitePVPStartFight,
                GameMessage_GCInvitePVPStartFightRET, GameMessage_CGInvitePVPFightResult,
                GameMessage_GCInvitePVPFightResultRET>();
}

}  // namespace vextor
