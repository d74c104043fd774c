// Requests that spend something. The waiting screen lifts at any message, also at a push, so it cannot by itself keep
// a second tap from buying twice.
#pragma once

#include "framework/network/Send.h"

namespace vextor {

void SendEncodedPurchase(GameMessageDefine id, const Result<std::string>& body);

/// Dropped while the very same request waits for its reply: until that has come, whatever its result, or the
/// connection has ended, or the time for an answer has passed.
template <Message M>
void SendPurchase(const M& request) {
  SendEncodedPurchase(M::messageId, Encode(request));
}

/// Empty unless that is what a purchase's reply comes with.
std::string_view BodyOfPurchase(const EventArgs& attached);

/// For the handler of a reply that does not repeat what was asked: the request that was sent last.
template <Message M>
M AnsweredPurchase(const EventArgs& attached) {
  const Result<M> request = Decode<M>(BodyOfPurchase(attached));
  return request ? *request : M{};
}

}  // namespace vextor
