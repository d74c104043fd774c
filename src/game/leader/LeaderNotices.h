// The red dots on the skills that a leader has gained and the player has not looked at.
#pragma once

namespace vextor {

class Client;

void AddLeaderNotices(Client& client);

}  // namespace vextor
