#include "framework/network/MessageReader.h"

#include "framework/protocol/MessageCatalogue.h"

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
    const size_t size = message.frame.body.size();
    if (message.frame.header.id < 0) return Fail("decode message error:id({0}) len({1}) error !!!", message.Id(), size);
    if (const ProtocolType* type = catalogue_.Find(message.Id())) {
      auto record = type->Decode(message.frame.body);
      if (!record) return Fail("decode message error:id({0}) len({1}) {2}", message.Id(), size, record.error().reason);
      message.record = std::move(*record);
    }
    messages.push_back(std::move(message));
  }
}

}  // namespace vextor
