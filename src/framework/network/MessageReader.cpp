#include "framework/network/MessageReader.h"

#include "engine/LogSystem.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/protocol/Wire.h"

namespace vextor {

Action MessageReader::operator()(std::string_view bytes) {
  if (broken_) return {};
  parser_.Append(bytes);
  ReceivedBatch batch;
  if (const auto read = ReadInto(batch.messages); !read) {
    batch.broken = read.error();
    broken_ = true;
  }
  if (batch.messages.empty() && !batch.broken) return {};
  return [take = take_, batch = std::move(batch)]() mutable { take(std::move(batch)); };
}

Result<> MessageReader::ReadInto(std::vector<ReceivedMessage>& messages) {
  while (true) {
    auto parsed = parser_.Parse();
    if (!parsed) return parsed.error();
    if (!*parsed) return {};

    ReceivedMessage message{std::move(**parsed)};
    if (const auto decoded = Decode(message); !decoded) {
      LogSystem::Error("{0}", decoded.error().reason);
      if (message.memory > mostWaitingMemory) return Fail("it sends more than anybody can hold");
      if (++unreadable_ == mostUnreadable) return Fail("it sends nothing that anybody can read");
      if (message.frame.header.id < 0) continue;
      message = {.frame = {message.frame.header}, .memory = sizeof message, .unreadable = true};
    } else {
      unreadable_ = 0;
    }
    *waiting_ += message.memory;
    message.counted = {nullptr, [waiting = waiting_, memory = message.memory](void*) { *waiting -= memory; }};
    messages.push_back(std::move(message));
    if (*waiting_ > mostWaitingMemory) return Fail("it sends faster than anybody can listen");
  }
}

Result<> MessageReader::Decode(ReceivedMessage& message) const {
  const size_t size = message.frame.body.size();
  message.memory = sizeof message + size;
  if (message.frame.header.id < 0) return Fail("decode message error:id({0}) len({1}) error !!!", message.Id(), size);
  if (const ProtocolType* type = catalogue_.Find(message.Id())) {
    auto record = DecodeCounting(*type, message.frame.body, message.memory);
    if (!record) return Fail("decode message error:id({0}) len({1}) {2}", message.Id(), size, record.error().reason);
    message.record = std::move(*record);
  }
  return {};
}

}  // namespace vextor
