// What scripts may use of the tutorials.
#pragma once

namespace vextor {

class Client;

void ExportTutorial(Client& client);

}  // namespace vextor
