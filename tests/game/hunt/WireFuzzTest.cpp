// Throws damaged frames of every message at the frame parser and the codec, with the memory checks on.
// A few thousand in ./test; `FUZZ_SECONDS=60 ./test WireFuzz` goes on for a minute, from a fresh seed.
#include <gmock/gmock.h>

#include <chrono>
#include <random>

#include "framework/Client.h"
#include "framework/network/MessageReader.h"
#include "game/Game.h"
#include "tests/game/hunt/Forger.h"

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
      while (Below(2)) Damage(body);
      stream += EncodeFrame({static_cast<int32_t>(type.id)}, body);
    }
    while (Below(4) == 0) Damage(stream);
    return stream;
  }

  size_t Below(size_t limit) { return dice_.Below(limit); }

 private:
  void Damage(std::string& bytes) {
    const size_t at = Below(bytes.size());
    const auto byte = static_cast<char>(Below(256));
    switch (Below(bytes.empty() ? 1 : 6)) {
      case 0: bytes.insert(at, 1 + Below(12), byte); break;
      case 1: bytes[at] = byte; break;
      case 2: bytes[at] ^= static_cast<char>(1 << Below(8)); break;
      case 3: bytes.erase(at, 1 + Below(8)); break;
      case 4: bytes.resize(at); break;
      default: bytes.insert(at, bytes.substr(Below(bytes.size()), Below(64)));
    }
  }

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

  int streams = 0, accepted = 0, refused = 0;
  std::cout << "seed " << seed << std::endl;
  for (; streams < 3'000 || std::chrono::steady_clock::now() < end; ++streams) {
    const std::string stream = fuzzer.Stream();
    const ReceivedBatch whole = Read(client.catalogue, stream, stream.size());
    const ReceivedBatch inPieces = Read(client.catalogue, stream, 1 + fuzzer.Below(100));
    ASSERT_EQ(inPieces.messages.size(), whole.messages.size()) << "stream " << streams;
    ASSERT_EQ(inPieces.broken.has_value(), whole.broken.has_value()) << "stream " << streams;
    refused += whole.broken.has_value();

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
