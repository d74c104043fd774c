// Owns what a C library has made: Owned<zip_t, zip_discard>.
#pragma once

#include <memory>

namespace vextor {

template <auto release>
struct ReleaseWith {
  void operator()(auto* handle) const { release(handle); }
};

template <class T, auto release>
using Owned = std::unique_ptr<T, ReleaseWith<release>>;

}  // namespace vextor
