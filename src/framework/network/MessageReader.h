// From the bytes of a connection to decoded messages, on the socket thread.
#pragma once

#include "engine/Signal.h"
#include "framework/event/EventArgs.h"
#include "framework/network/Frame.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class MessageCatalogue;

struct ReceivedMessage {
  GameMessageDefine Id() const { return GameMessageDefine{frame.header.id}; }

  Frame frame;
  EventArgs record;  ///< none for an id that is not in the catalogue
};

/// What one chunk of bytes has completed.
struct ReceivedBatch {
  std::vector<ReceivedMessage> messages;
  std::optional<Failure> broken;  ///< after these the peer stopped making sense; nothing more will come
};

/// Serves as a connection's `received` notice.
class MessageReader {
 public:
  /// `take` runs on the main thread.
  MessageReader(const MessageCatalogue& catalogue, std::function<void(ReceivedBatch)> take)
      : catalogue_(catalogue), take_(std::move(take)) {}

  Action operator()(std::string_view bytes);

 private:
  Result<> ReadInto(std::vector<ReceivedMessage>& messages);

  const MessageCatalogue& catalogue_;
  std::function<void(ReceivedBatch)> take_;
  EventParser parser_;
  bool broken_ = false;
};

}  // namespace vextor
