#include "game/chat/ui/ChatButton.h"

#include "game/chat/OpenChat.h"
#include "game/chat/ServerChatData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void ChatButton::OnInit() {
  ui.Page("back", "hide").Click([] {
    const int64_t partner = Mirror<ServerChatData>().UnreadPartner();
    OpenChat(partner ? OpenChatWindowArgs{ChatType_private, partner} : OpenChatWindowArgs{ChatType_guild});
  });
}

void ChatButton::Update() { ui.Page("red", Mirror<ServerChatData>().UnreadPartner() ? "show" : "null"); }

}  // namespace vextor
