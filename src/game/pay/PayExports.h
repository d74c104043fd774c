// What scripts may use of payments, gift packs, month cards and the rewards for having paid.
#pragma once

namespace vextor {

class Client;

void ExportPay(Client& client);

}  // namespace vextor
