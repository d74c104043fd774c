// Where a thread is at work, such as the line of a script that has called the client.
#pragma once

#include <functional>
#include <string>

namespace vextor {

/// While it lives, each warning and error of its thread ends with what `tell` says, unless it says so itself.
class LogPlace {
 public:
  using Tell = std::function<std::string()>;

  explicit LogPlace(Tell tell);
  LogPlace(const LogPlace&) = delete;
  LogPlace& operator=(const LogPlace&) = delete;
  ~LogPlace();

  /// Of the innermost one; empty when there is none.
  static std::string Now();

 private:
  static thread_local const LogPlace* innermost_;

  const Tell tell_;
  const LogPlace* const outer_;
};

}  // namespace vextor
