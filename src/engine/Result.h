// Bad input is a return value with a reason that names the place: "HeroData row 57, attack: not a number".
#pragma once

#include <boost/system/result.hpp>

#include <stdexcept>
#include <string>

#include "engine/Format.h"

namespace vextor {

/// Made by Fail. No text converts to it, so that a Result<std::string> can tell its value from its failure.
struct Failure {
  Failure() = default;
  std::string reason;
};

/// A T or the reason why there is none. `return {};` is the success of a Result<>.
template <class T = void>
using Result = boost::system::result<T, Failure>;

template <class... Args>
[[nodiscard]] Failure Fail(std::string_view format, const Args&... args) {
  Failure failure;
  failure.reason = Format(format, args...);
  return failure;
}

/// Called by Result::value() when there is no value, which is the caller's mistake.
[[noreturn]] inline void throw_exception_from_error(const Failure& failure, const boost::source_location&) {
  throw std::logic_error(failure.reason);
}

}  // namespace vextor
