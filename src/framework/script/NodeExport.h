// What scripts may do with nodes: what C++ may, under the same names. A child is `node:Child("path")`.
#pragma once

namespace vextor {

class Client;

void ExportNode(Client& client);

}  // namespace vextor
