// The red dots on the skills that a leader has gained and the player has not looked at.
#pragma once

namespace vextor {

class Client;

bool LeaderSkillChange(int skillId, int leaderId);

void AddLeaderNotices(Client& client);

}  // namespace vextor
