// The replies that also tell what others do, such as a line in the chat. A door says which of them answer the player:
//
//   OnlyAnswers<GameMessage_GCChatRET>(client, IsOwnLine);
#pragma once

#include <functional>
#include <map>

#include "framework/Client.h"

namespace vextor {

struct OwnAnswers : std::map<GameMessageDefine, std::function<bool(const EventArgs& reply)>> {};

template <Message M>
void OnlyAnswers(Client& client, bool (*isOwn)(const M& reply)) {
  client.Recipes<OwnAnswers>()[M::messageId] = [isOwn](const EventArgs& reply) {
    const M* record = reply.As<M>();
    return record && isOwn(*record);
  };
}

}  // namespace vextor
