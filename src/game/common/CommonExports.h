// What scripted windows may use of the tools that all windows share.
#pragma once

namespace vextor {

class Client;

void ExportCommon(Client& client);

}  // namespace vextor
