// How a request goes to the server. It is filled where it is sent, and its type knows its id:
//
//   Send(GameMessage_CGReadMail{.mailguid = guid});
//   Send(GameMessage_CRHeartBeat{.dummy = 1}, {.awaitReply = false, .roomServer = id});
#pragma once

#include "framework/event/EventArgs.h"
#include "framework/protocol/Codec.h"

namespace vextor {

struct SendOptions {
  bool awaitReply = true;  ///< the waiting screen covers the game until the next message arrives
  int32_t roomServer = 0;  ///< for a message that the game server is to pass on
  EventArgs attach;        ///< handed to the reply's handler; one request of an id can carry one at a time
  bool spends = false;     ///< makes a purchase of a request that is not always one
};

/// A request that spends something says so: `static constexpr bool spends = true;`. The waiting screen lifts at any
/// message, also at a push, so it cannot keep a second tap from buying twice. A purchase is therefore dropped while the
/// very same request waits for its reply: until that has come, or the connection has ended, or the time for it is over.
template <class M>
concept Spending = Message<M> && M::spends;

/// Tells whether the request is on its way. If the connection is down, OnSendFail is posted.
bool SendEncoded(GameMessageDefine id, const Result<std::string>& body, const SendOptions& options = {});

template <Message M>
bool Send(const M& message, SendOptions options = {}) {
  options.spends |= Spending<M>;
  return SendEncoded(M::messageId, Encode(message), options);
}

/// What the handler of a purchase's reply gets for an attached object.
struct SentPurchase {
  std::string body;
  double at = 0;  ///< real time
};

/// For the handler of a reply that does not repeat what was asked: the request that was sent last.
template <Spending M>
M AnsweredPurchase(const EventArgs& attached) {
  const auto* sent = attached.As<SentPurchase>();
  const Result<M> request = Decode<M>(sent ? std::string_view(sent->body) : std::string_view());
  return request ? *request : M{};
}

/// Hands a record to its handler as if it had just been received, behind those that wait.
void SendRoomLocal(GameMessageDefine id, EventArgs message);

template <Message M>
void SendRoomLocal(M message) {
  SendRoomLocal(M::messageId, std::move(message));
}

}  // namespace vextor
