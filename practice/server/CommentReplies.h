// What players write on heroes and stories. It reaches the game server, and is read from a web server beside it.
#pragma once

#include <string>

namespace vextor::practice {

class PracticeServer;

/// Gives the address of that web server, which lives as long as `server`.
std::string AddCommentReplies(PracticeServer& server);

}  // namespace vextor::practice
