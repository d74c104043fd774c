// What other replies set off in the shops.
#pragma once

namespace vextor::practice {

class Player;

/// Opens the secret shop for a while, and tells the client.
void MakeSecretOffer(Player& player);

}  // namespace vextor::practice
