// What scripts may use of the heroes' biographies.
#pragma once

namespace vextor {

class Client;

void ExportBiography(Client& client);

}  // namespace vextor
