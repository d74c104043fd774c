// The red dots and badges of heroes, their pieces and their archives.
#pragma once

namespace vextor {

class Client;

void AddHeroNotices(Client& client);

}  // namespace vextor
