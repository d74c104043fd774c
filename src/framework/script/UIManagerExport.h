// The window manager and the loading manager as scripts see them.
#pragma once

namespace vextor {

class Client;

void ExportUIManager(Client& client);

}  // namespace vextor
