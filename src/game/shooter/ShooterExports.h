// What scripts may use of the shooter.
#pragma once

namespace vextor {

class Client;

void ExportShooter(Client& client);

}  // namespace vextor
