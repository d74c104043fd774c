// A wing of the secret area's door: the entrance, the relics, and the shop that sells them.
#pragma once

namespace vextor {

class Client;

void AddRelics(Client& client);

}  // namespace vextor
