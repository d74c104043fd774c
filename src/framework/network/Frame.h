// How a message travels: a header of 19 bytes, little-endian, then the scrambled body.
//
//   AA 55 | id:16 | body length:32 | CRC-32 of the plain body:32 | sequence:16 | room server:32 | 01
#pragma once

#include <array>
#include <optional>

#include "engine/Result.h"

namespace vextor {

struct FrameHeader {
  int32_t id = 0;  ///< its low 16 bits travel
  int16_t sequence = 0;
  int32_t roomServer = 0;  ///< to which the game server relays the frame; 0 for none
};

struct Frame {
  FrameHeader header;
  std::string body;  ///< plain
};

/// For all frames of the process, from now on; at first that of the default settings.
void SetScrambleMask(const std::array<int, 4>& bytes);

std::string EncodeFrame(const FrameHeader& header, std::string_view body);

/// Cuts the bytes of one connection into frames. Bytes before a frame's first two are skipped. The checksum is not
/// looked at, since servers need not fill it in.
class EventParser {
 public:
  static constexpr size_t longestBody = 4 << 20;
  static constexpr size_t longestGarbage = 64 << 10;  ///< between two frames

  void Append(std::string_view bytes);

  /// The next frame, or nothing until more bytes come. After a failure the connection is of no more use.
  Result<std::optional<Frame>> Parse();

 private:
  std::string bytes_;
  size_t consumed_ = 0;
  size_t garbage_ = 0;
};

}  // namespace vextor
