#include "game/account/LoginMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily LoginMessages() {
  return Family<GameMessage_CLCheckUpdate, GameMessage_LCCheckUpdateRET, GameMessage_CLAnnouncement,
                GameMessage_LCAnnouncementRET, GameMessage_CLLogin, GameMessage_LCLoginRET, serverinfo,
                GameMessage_CLServerList, GameMessage_LCServerListRET, GameMessage_CLSaveServerID,
                GameMessage_LCSaveServerIDRET>();
}

}  // namespace vextor
