// What the replies to the beasts' requests do to the mirror.
// Each posts an event of its own with the reply, and then those that redraw the page.
#pragma once

namespace vextor {

class Client;

void AddBeastHandlers(Client& client);

}  // namespace vextor
