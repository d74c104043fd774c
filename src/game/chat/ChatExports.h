// What scripts may use of the chat.
#pragma once

namespace vextor {

class Client;

void ExportChat(Client& client);

}  // namespace vextor
