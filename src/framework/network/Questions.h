// The requests that only ask. One whose answer was lost with the connection is asked again over the next one, so
// nothing on the screen waits for it in vain. A door names its subject's:
//
//   AskAgain<GameMessage_CGGuildList, GameMessage_CGSearchGuild>(client);
#pragma once

#include <set>

#include "framework/Client.h"

namespace vextor {

struct Questions : std::set<GameMessageDefine> {};

template <Message... M>
void AskAgain(Client& client) {
  (client.Recipes<Questions>().insert(M::messageId), ...);
}

}  // namespace vextor
