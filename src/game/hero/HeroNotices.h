// The red dots and badges of heroes, their pieces and their archives.
#pragma once

namespace vextor {

class Client;

/// Whether the bag holds more pieces of some hero than it takes to make it.
bool HaveEnoughHeroPiece();

void AddHeroNotices(Client& client);

}  // namespace vextor
