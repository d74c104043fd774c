// What scripts may use of activities and announcements.
#pragma once

namespace vextor {

class Client;

void ExportActivity(Client& client);

}  // namespace vextor
