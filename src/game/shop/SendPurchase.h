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

}  // namespace vextor
