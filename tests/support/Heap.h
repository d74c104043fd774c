// How much memory is in use, for tests that look for growth.
#pragma once

#include <malloc.h>

#include <cstddef>

/// The address checks' own count; null in a build without them.
extern "C" [[gnu::weak]] size_t __sanitizer_get_current_allocated_bytes();

namespace vextor {

/// Without those checks the count takes in what the allocator keeps for a thread's next requests, some tens of KB.
inline bool CountsTheHeapExactly() { return __sanitizer_get_current_allocated_bytes; }

/// What is allocated and not yet freed.
inline size_t BytesOnTheHeap() {
  if (CountsTheHeapExactly()) return __sanitizer_get_current_allocated_bytes();
  const auto heap = mallinfo2();
  return heap.uordblks + heap.hblkhd;
}

}  // namespace vextor
