#include "game/account/LoginMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily LoginMessages() {
  return Family<GameMessage_CLCheckUpdate, GameMessage_LCCheckUpdateRET, GameMessage_CLLogin, GameMessage_LCLoginRET,
                GameMessage_CLAnnouncement, GameMessage_LCAnnouncementRET, GameMessage_CLSaveServerID,
                GameMessage_LCSaveServerIDRET, GameMessage_CLServerList, serverinfo, GameMessage_LCServerListRET>();
}

}  // namespace vextor
