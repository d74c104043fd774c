// What scripts may call of the publisher's service, the reminders and sharing.
#pragma once

namespace vextor {

class Client;

void ExportSdk(Client& client);

}  // namespace vextor
