// The activity instances' share of the instances' door.
#pragma once

namespace vextor {

class Client;

void AddActivityInstances(Client& client);

}  // namespace vextor
