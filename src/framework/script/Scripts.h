// What the script host adds to the client (docs/scripts.md).
#pragma once

namespace vextor {

class Client;

/// The host, and what scripts may use of the framework.
void AddScripts(Client& client);

void RunMainScript();
void RunHotFixes();

}  // namespace vextor
