// The hero page and its questions, for the heroes' door.
#pragma once

namespace vextor {

class Client;

void AddDevelopWindows(Client& client);

}  // namespace vextor
