// What scripts may use of the secret area.
#pragma once

namespace vextor {

class Client;

void ExportSecretArea(Client& client);
void ExportRelics(Client& client);
void ExportSecretTeamsAndDialogs(Client& client);

}  // namespace vextor
