// What the replies of the secret area mean. Most only pass the news to the mode or a popup.
#pragma once

namespace vextor {

class Client;

void AddSecretAreaHandlers(Client& client);

}  // namespace vextor
