// What scripts may use of heroes, their skins and their requests.
#pragma once

namespace vextor {

class Client;

void ExportHero(Client& client);

}  // namespace vextor
