#include "game/chat/OpenChat.h"

#include "framework/windows/UIManager.h"
#include "game/chat/ServerChatData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void OpenChat(std::optional<OpenChatWindowArgs> args) {
  Windows().OpenSingleEnforceWindow(EnforceWindowPage::ChatWindow, args ? EventArgs(*args) : EventArgs());
}

void OpenPrivateChat(const IPlayerInfo& partner) {
  Mirror<ServerChatData>().SetChatPlayerData(std::make_shared<ChatPlayerData>(partner));
  OpenChat(OpenChatWindowArgs{ChatType_private, partner.guid()});
}

}  // namespace vextor
