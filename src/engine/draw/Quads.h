// Four pixels at a time, in the compiler's own vectors: they become SSE2 on a desktop and NEON on a phone.
#pragma once

#include <cstring>

#include "engine/draw/Bitmap.h"

namespace vextor::quads {

using Quad [[gnu::vector_size(16)]] = uint32_t;
using Halves [[gnu::vector_size(16)]] = int16_t;
using Words [[gnu::vector_size(16)]] = uint16_t;
using Pair [[gnu::vector_size(16)]] = uint64_t;

/// How many of a quad's pixels are in use: four, or one at the end of a row.
template <int count>
using Lanes = std::integral_constant<int, count>;

template <int count = 4>
Quad Load(const void* from, Lanes<count> = {}) {
  Quad quad{};
  std::memcpy(&quad, from, count * sizeof(Pixel));
  return quad;
}

inline bool AllZero(Quad quad) { return (Pair(quad)[0] | Pair(quad)[1]) == 0; }

/// Multiplies the channels by factors from 0 to 256, each in one half of a lane.
inline Quad Scale(Quad pixels, Quad redBlue, Quad alphaGreen) {
  return Quad((Words(pixels) & 0xFF) * Words(redBlue) >> 8 | ((Words(pixels) >> 8) * Words(alphaGreen) & 0xFF00));
}
inline Quad Scale(Quad pixels, Quad factor) { return Scale(pixels, factor | factor << 16, factor | factor << 16); }

}  // namespace vextor::quads
