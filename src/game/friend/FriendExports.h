// What scripts may use of friends.
#pragma once

namespace vextor {

class Client;

void ExportFriend(Client& client);

}  // namespace vextor
