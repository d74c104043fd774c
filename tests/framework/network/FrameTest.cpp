#include <gmock/gmock.h>

#include "framework/network/Frame.h"

namespace vextor {
namespace {

using namespace std::literals;
using testing::ElementsAre;

/// The bodies that come out when `bytes` go in `chunk` at a time, and "failed" if it comes to that.
std::vector<std::string> BodiesOf(std::string_view bytes, size_t chunk) {
  EventParser parser;
  std::vector<std::string> bodies;
  for (size_t at = 0; at < bytes.size(); at += chunk) {
    parser.Append(bytes.substr(at, chunk));
    auto frame = parser.Parse();
    for (; frame && *frame; frame = parser.Parse()) bodies.push_back((*frame)->body);
    if (frame) continue;
    bodies.push_back("failed");
    break;
  }
  return bodies;
}

TEST(Frame, HasTheBytesThatTheServersExpect) {
  EXPECT_EQ(EncodeFrame({1003}, ""), "\xAA\x55\xEB\x03\0\0\0\0\0\0\0\0\0\0\0\0\0\0\x01"s);
  EXPECT_EQ(EncodeFrame({.id = 1671, .sequence = -2, .roomServer = 0x0102}, "123456789"),
            "\xAA\x55\x87\x06"
            "\x09\0\0\0"
            "\x26\x39\xF4\xCB"  // the check value of CRC-32
            "\xFE\xFF"
            "\x02\x01\0\0\x01"
            "\x5A\xE0\x0A\xF3\x5E\xE4\x0E\xFF\x52"s);
}

TEST(EventParser, FindsTheSameFramesHoweverTheStreamIsCut) {
  const std::string headerOnceScrambled = EncodeFrame({2}, EncodeFrame({9}, "")).substr(19);
  const std::string large(30'000, 'x');
  std::string wrongChecksum = EncodeFrame({4}, "unchecked");
  wrongChecksum[8] ^= 1;
  const std::string stream = "noise\xAA" + EncodeFrame({1}, "") + EncodeFrame({2}, headerOnceScrambled) + "more noise" +
                             EncodeFrame({3}, large) + wrongChecksum + EncodeFrame({5}, "cut short").substr(0, 25);
  for (const size_t chunk : {1, 18, 19, 1024, 100'000}) {
    EXPECT_THAT(BodiesOf(stream, chunk), ElementsAre("", headerOnceScrambled, large, "unchecked")) << chunk;
  }
}

TEST(EventParser, GivesUpOnAStreamThatCannotBeMeant) {
  const auto claiming = [](std::string_view length) { return EncodeFrame({1}, "").replace(4, 4, length); };
  for (const std::string& nonsense : {claiming("\xFF\xFF\xFF\xFF"), claiming("\xFF\xFF\xFF\x7F"),
                                      std::string(EventParser::longestGarbage * 2, '?')}) {
    EXPECT_THAT(BodiesOf(EncodeFrame({1}, "good") + nonsense, 1000), ElementsAre("good", "failed"));
  }
}

}  // namespace
}  // namespace vextor
