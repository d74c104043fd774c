// What scripts may use of chat and comments.
#pragma once

namespace vextor {

class Client;

void ExportChat(Client& client);

}  // namespace vextor
