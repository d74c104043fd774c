// What scripted windows may use of the tools that all windows share.
#pragma once

namespace vextor {

class Client;

void ExportCommon(Client& client);

/// The ways to the help and to the small popups, and downloaded pictures.
void ExportPopups(Client& client);

}  // namespace vextor
