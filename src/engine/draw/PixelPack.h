// Several pixels at a time, in the compiler's own vectors: four with NEON on a phone or with SSE2, eight with AVX2.
#pragma once

#include <cstring>

#include "engine/draw/Bitmap.h"

namespace vextor::packs {

#ifdef __AVX2__
inline constexpr int packSize = 8;
#else
inline constexpr int packSize = 4;
#endif
inline constexpr int packBytes = packSize * sizeof(Pixel);

using Pack [[gnu::vector_size(packBytes)]] = uint32_t;
using Halves [[gnu::vector_size(packBytes)]] = int16_t;
using Words [[gnu::vector_size(packBytes)]] = uint16_t;
using Pairs [[gnu::vector_size(packBytes)]] = long long;

/// How many of a pack's pixels are in use: all, or fewer at the end of a row.
template <int count>
using Lanes = std::integral_constant<int, count>;

template <int count = packSize>
Pack Load(const void* from, Lanes<count> = {}) {
  uint32_t some[count];
  std::memcpy(some, from, sizeof some);
  if constexpr (count == 1) {
    return Pack{some[0]};
  } else if constexpr (count < packSize) {
    return Pack{some[0], some[1], some[2], some[3]};
  } else {
    Pack pack;
    std::memcpy(&pack, from, sizeof pack);
    return pack;
  }
}

inline bool AllZero(Pack pack) {
#ifdef __AVX2__
  return __builtin_ia32_ptestz256(Pairs(pack), Pairs(pack));
#else
  return (Pairs(pack)[0] | Pairs(pack)[1]) == 0;
#endif
}

/// Multiplies the channels by factors from 0 to 256, each in one half of a lane.
inline Pack Scale(Pack pixels, Pack redBlue, Pack alphaGreen) {
  return Pack((Words(pixels) & 0xFF) * Words(redBlue) >> 8 | ((Words(pixels) >> 8) * Words(alphaGreen) & 0xFF00));
}
inline Pack Scale(Pack pixels, Pack factor) { return Scale(pixels, factor | factor << 16, factor | factor << 16); }

}  // namespace vextor::packs
