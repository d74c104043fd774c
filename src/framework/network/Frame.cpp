#include "framework/network/Frame.h"

#include <boost/endian/buffers.hpp>

#include <atomic>
#include <cstring>

#include "engine/Crypto.h"
#include "framework/SystemConfig.h"

namespace vextor {
namespace {

using namespace boost::endian;

constexpr std::string_view magic = "\xAA\x55";

using Mask = std::array<uint8_t, 4>;

Mask MaskOf(const std::array<int, 4>& bytes) {
  Mask mask;
  std::ranges::copy(bytes, mask.begin());
  return mask;
}

std::atomic<Mask> scrambleMask = MaskOf(SystemConfig().scrambleMask);  // the socket threads read it

struct WireHeader {
  std::array<char, 2> start{magic[0], magic[1]};
  little_int16_buf_t id;
  little_int32_buf_t bodyLength;
  little_uint32_buf_t checksum;
  little_int16_buf_t sequence;
  little_int32_buf_t roomServer;
  uint8_t flag = 1;
};
static_assert(sizeof(WireHeader) == 19);

/// Scrambles, or unscrambles.
void Encrypt(std::span<char> body) {
  const Mask mask = scrambleMask;
  for (size_t i = 0; i < body.size(); ++i) body[i] = static_cast<char>(body[i] ^ mask[i % mask.size()]);
}

}  // namespace

void SetScrambleMask(const std::array<int, 4>& bytes) { scrambleMask = MaskOf(bytes); }

std::string EncodeFrame(const FrameHeader& header, std::string_view body) {
  WireHeader wire;
  wire.id = static_cast<int16_t>(header.id);
  wire.bodyLength = static_cast<int32_t>(body.size());
  wire.checksum = Crc32(body);
  wire.sequence = header.sequence;
  wire.roomServer = header.roomServer;

  std::string frame(reinterpret_cast<const char*>(&wire), sizeof wire);
  frame += body;
  Encrypt(std::span(frame).subspan(sizeof wire));
  return frame;
}

void EventParser::Append(std::string_view bytes) {
  bytes_.erase(0, std::exchange(consumed_, 0));
  bytes_ += bytes;
}

Result<std::optional<Frame>> EventParser::Parse() {
  std::string_view rest = std::string_view(bytes_).substr(consumed_);
  for (; rest.size() >= sizeof(WireHeader) && !rest.starts_with(magic); rest.remove_prefix(1), ++consumed_) {
    if (++garbage_ > longestGarbage) return Fail("{0} bytes without a frame", longestGarbage);
  }
  if (rest.size() < sizeof(WireHeader)) return std::nullopt;

  WireHeader wire;
  std::memcpy(&wire, rest.data(), sizeof wire);
  rest.remove_prefix(sizeof wire);
  const int32_t length = wire.bodyLength.value();
  if (length < 0 || std::cmp_greater(length, longestBody)) {
    return Fail("message {0} claims a body of {1} bytes", wire.id.value(), length);
  }
  if (std::cmp_less(rest.size(), length)) return std::nullopt;

  Frame frame{{wire.id.value(), wire.sequence.value(), wire.roomServer.value()}, std::string(rest.substr(0, length))};
  Encrypt(frame.body);
  consumed_ += sizeof wire + length;
  garbage_ = 0;
  return frame;
}

}  // namespace vextor
