// The windows of chat and bullet comments, for their door.
#pragma once

namespace vextor {

class Client;

void AddChatWindows(Client& client);

}  // namespace vextor
