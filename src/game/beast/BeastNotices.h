// The red dots and badges of the guardian beasts.
#pragma once

namespace vextor {

class Client;

/// Whether the player can raise that slot now. The first is the beast itself; the others are its parts, which cannot
/// pass it.
bool GodBeastEquipLevelUp(int equipId, int beastId);

void AddBeastNotices(Client& client);

}  // namespace vextor
