// What scripts may use of the mailbox.
#pragma once

namespace vextor {

class Client;

void ExportMail(Client& client);

}  // namespace vextor
