// The icons, lists and tips of items that every subject shows: their package items, and their names for scripts.
#pragma once

namespace vextor {

class Client;

void AddItemWidgets(Client& client);

}  // namespace vextor
