// The red dots and badges of the guardian beasts.
#pragma once

namespace vextor {

class Client;

void AddBeastNotices(Client& client);

}  // namespace vextor
