// The replies that also tell what others do, such as a line in the chat. A door says which of them answer a request:
//
//   OnlyAnswers(client, Answers);  // bool Answers(const GameMessage_GCChatRET& heard, const GameMessage_CGChat& said)
#pragma once

#include <functional>
#include <map>

#include "framework/Client.h"

namespace vextor {

struct OwnAnswers : std::map<GameMessageDefine, std::function<bool(const EventArgs& reply, std::string_view request)>> {
};

template <Message Reply, Message Request>
void OnlyAnswers(Client& client, bool (*answers)(const Reply& reply, const Request& request)) {
  client.Recipes<OwnAnswers>()[Reply::messageId] = [answers](const EventArgs& reply, std::string_view body) {
    const Reply* record = reply.As<Reply>();
    const Result<Request> request = Decode<Request>(body);
    return record && request && answers(*record, *request);
  };
}

}  // namespace vextor
