// For the handler of a message, and for those of the events that it leads to: the request that was answered.
//
//   const auto asked = Answered<GameMessage_CGHeroAwake>();
//   if (asked.heroguid == shown_) ...
#pragma once

#include "framework/event/EventSystem.h"
#include "framework/network/PendingRequests.h"

namespace vextor {

/// An empty one if the message has come unasked, or answers a request of another kind.
template <Message M>
M Answered() {
  const auto* request = EventSystem::Instance().cause.As<PendingRequest>();
  const Result<M> asked = Decode<M>(request && request->id == M::messageId ? std::string_view(request->body) : "");
  return asked ? *asked : M{};
}

/// Whether the player has asked for what the message brings, and not the client by itself.
inline bool PlayerHasAsked() {
  const auto* request = EventSystem::Instance().cause.As<PendingRequest>();
  return request && request->prompted;
}

}  // namespace vextor
