// What scripts may use of the story and the instances.
#pragma once

namespace vextor {

class Client;

void ExportStory(Client& client);

}  // namespace vextor
