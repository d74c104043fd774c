// What the windows add to the framework.
#pragma once

namespace vextor {

class Client;

/// The window manager and what goes with it; after the tables.
void AddWindows(Client& client);

}  // namespace vextor
