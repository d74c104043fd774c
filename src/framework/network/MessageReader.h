// From the bytes of a connection to decoded messages, on the socket thread.
#pragma once

#include <atomic>

#include "engine/Signal.h"
#include "framework/event/EventArgs.h"
#include "framework/network/Frame.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class MessageCatalogue;

struct ReceivedMessage {
  GameMessageDefine Id() const { return GameMessageDefine{frame.header.id}; }

  Frame frame;
  EventArgs record;               ///< none for an id that is not in the catalogue
  size_t memory = 0;              ///< bytes that both take
  std::shared_ptr<void> counted;  ///< among all that wait, for as long as it lives
  bool unreadable = false;        ///< only the header is known, which is enough to end a wait for it
};

/// The most that may wait to be handled. It counts records as they lie in memory: two bytes on the wire can ask for
/// thousands here.
constexpr size_t mostWaitingMemory = 64 << 20;

/// Messages in a row that do not decode.
constexpr int mostUnreadable = 100;

/// What one chunk of bytes has completed.
struct ReceivedBatch {
  std::vector<ReceivedMessage> messages;
  std::optional<Failure> broken;  ///< after these the peer stopped making sense; nothing more will come
};

/// Serves as a connection's `received` notice. A message that does not decode costs a line in the log and only itself:
/// a newer server may say what this client does not know. It is handed on as unreadable. Nothing but such messages, or
/// one too large, end the connection.
class MessageReader {
 public:
  /// `take` runs on the main thread.
  MessageReader(const MessageCatalogue& catalogue, std::function<void(ReceivedBatch)> take)
      : catalogue_(catalogue), take_(std::move(take)) {}

  Action operator()(std::string_view bytes);

 private:
  Result<> ReadInto(std::vector<ReceivedMessage>& messages);
  Result<> Decode(ReceivedMessage& message) const;

  const MessageCatalogue& catalogue_;
  std::function<void(ReceivedBatch)> take_;
  EventParser parser_;
  const std::shared_ptr<std::atomic<size_t>> waiting_ = std::make_shared<std::atomic<size_t>>();  // bytes
  int unreadable_ = 0;
  bool broken_ = false;
};

}  // namespace vextor
