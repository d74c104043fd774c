// Bytes as tests write and compare them: "08 AC 02".
#pragma once

#include <string>
#include <string_view>

namespace vextor {

inline std::string FromHex(std::string_view hex) {
  std::string bytes;
  for (size_t i = 0; i < hex.size(); i += 3)
    bytes += static_cast<char>(std::stoi(std::string(hex.substr(i, 2)), {}, 16));
  return bytes;
}

inline std::string ToHex(std::string_view bytes) {
  constexpr std::string_view digits = "0123456789ABCDEF";
  std::string hex;
  for (const unsigned char byte : bytes) {
    if (!hex.empty()) hex += ' ';
    hex += {digits[byte >> 4], digits[byte & 15]};
  }
  return hex;
}

}  // namespace vextor
