// The heads, rows, skill icons and tips that every subject shows: their package items, and their names for scripts.
#pragma once

namespace vextor {

class Client;

void AddUnitWidgets(Client& client);

}  // namespace vextor
