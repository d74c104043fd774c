// What the replies about payments, gift packs, month cards and their rewards do to the mirror.
#pragma once

namespace vextor {

class Client;

void AddPayHandlers(Client& client);

}  // namespace vextor
