// Throws damaged frames of every message at the frame parser and the codec, with the memory checks on.
// A few thousand in ./test; `FUZZ_SECONDS=60 ./test WireFuzz` goes on for a minute, from a fresh seed.
#include <gmock/gmock.h>

#include <chrono>
#include <random>

#include "framework/Client.h"
#include "framework/network/MessageReader.h"
#include "game/Game.h"
#include "tests/game/hunt/Damage.h"
#include "tests/game/hunt/Forger.h"
#include "tests/support/LogCapture.h"

namespace vextor {
namespace {

class Fuzzer {
 public:
  Fuzzer(const MessageCatalogue& catalogue, uint64_t seed) : dice_(seed) {
    std::ranges::copy_if(catalogue.ByKey(), std::back_inserter(messages_),
                         [](const ProtocolType* type) { return type->id != GameMessageDefine{}; });
  }

  /// A few frames; some bodies are damaged before they are framed, and sometimes the stream as a whole.
  std::string Stream() {
    std::string stream;
    for (size_t count = 1 + Below(3); count > 0; --count) {
      const ProtocolType& type = *messages_[Below(messages_.size())];
      std::string body = forger_.Forge(type, 50);
      if (Below(2)) body += forger_.Forge(type, 50);  // fields twice, and out of their order
      while (Below(2)) Damage(body, dice_);
      stream += EncodeFrame({static_cast<int32_t>(type.id)}, body);
    }
    while (Below(4) == 0) Damage(stream, dice_);
    return stream;
  }

  size_t Below(size_t limit) { return dice_.Below(limit); }

 private:
  Dice dice_;
  Forger forger_{dice_};
  std::vector<const ProtocolType*> messages_;
};

/// All that a reader makes of a stream that reaches it `chunk` bytes at a time.
ReceivedBatch Read(const MessageCatalogue& catalogue, std::string_view stream, size_t chunk) {
  ReceivedBatch all;
  MessageReader reader(catalogue, [&](ReceivedBatch batch) {
    std::ranges::move(batch.messages, std::back_inserter(all.messages));
    all.broken = batch.broken;
  });
  for (size_t at = 0; at < stream.size(); at += chunk) {
    if (const Action then = reader(stream.substr(at, chunk))) then();
  }
  return all;
}

TEST(WireFuzz, WhatIsAcceptedSurvivesAnotherTripAndTheRestIsRefused) {
  Client client;
  AddGame(client);
  const char* seconds = std::getenv("FUZZ_SECONDS");
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds ? std::atoi(seconds) : 0);
  const uint64_t seed = seconds ? std::random_device()() : 1;
  Fuzzer fuzzer(client.catalogue, seed);
  LogCapture log;  // a message that does not decode costs a line

  int streams = 0, accepted = 0, refused = 0;
  std::cout << "seed " << seed << std::endl;
  for (; streams < 3'000 || std::chrono::steady_clock::now() < end; ++streams) {
    const std::string stream = fuzzer.Stream();
    const ReceivedBatch whole = Read(client.catalogue, stream, stream.size());
    const size_t complaints = std::exchange(log.complaints, {}).size();
    const ReceivedBatch inPieces = Read(client.catalogue, stream, 1 + fuzzer.Below(100));
    ASSERT_EQ(inPieces.messages.size(), whole.messages.size()) << "stream " << streams;
    ASSERT_EQ(inPieces.broken.has_value(), whole.broken.has_value()) << "stream " << streams;
    ASSERT_EQ(std::exchange(log.complaints, {}).size(), complaints) << "stream " << streams;
    refused += whole.broken || complaints > 0;
    log.lines.clear();

    for (const ReceivedMessage& message : whole.messages) {
      if (!message.record) continue;
      const ProtocolType& type = *client.catalogue.Find(message.Id());
      const std::string bytes = type.Encode(message.record).value();
      ASSERT_EQ(type.Encode(type.Decode(bytes).value()).value(), bytes) << type.name << " in stream " << streams;
      ASSERT_THAT(type.Print(message.frame.body), testing::StartsWith(std::string(type.name)));
      ++accepted;
    }
  }
  std::cout << streams << " streams, " << refused << " refused; " << accepted << " messages accepted\n";
  EXPECT_GT(accepted, streams / 4);  // else the damage is too heavy, or too light, to reach much
  EXPECT_GT(refused, streams / 4);
}

}  // namespace
}  // namespace vextor
