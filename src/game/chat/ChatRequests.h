// The requests of chat. The chat's windows send the first three through the mirror, which checks them.
#pragma once

#include "framework/network/Send.h"
#include "game/chat/ChatMessages.h"

namespace vextor {

/// `teamRoom` is for the team's channel and `receiver` for the private one; else they are 0.
inline void SendChatMsg(int channel, const std::string& content, int64_t teamRoom, int64_t receiver) {
  GameMessage_CGChat request{.chattype = channel, .content = content};
  if (teamRoom != 0) request.preroomid = teamRoom;
  if (receiver != 0) request.privateguid = receiver;
  Send(request);
}
inline void SendTeamInvitation() { Send(GameMessage_CGSendCreateTeamSystemChat{.dummy = 2}); }
inline void SendDeleteRecentRecord(int64_t guid) { Send(GameMessage_CGDeletePrivateRecord{.privateguid = guid}); }

// The recent contacts, and the lines that came while the player was away.
inline void SendGetPrivateData() { Send(GameMessage_CGGetPrivateRecord{.dummy = 4}, {.awaitReply = false}); }
inline void SendGetPrivateChatRecord() { Send(GameMessage_CGGetPrivateChatRecord{.dummy = 4}, {.awaitReply = false}); }

}  // namespace vextor
