// A play may log only the errors that it has announced, and must log those.
#pragma once

#include <mutex>
#include <string>
#include <vector>

#include "engine/LogSystem.h"
#include "engine/Result.h"

namespace vextor::practice {

/// Reads along in the log while it lives; every line still reaches the output.
class ErrorWatch {
 public:
  ErrorWatch();
  ~ErrorWatch();

  /// From now on, errors that hold this text are in order.
  void Announce(std::string text);

  /// Fails with the first error that was not announced.
  Result<> NoneUnannounced() const;
  /// Fails with the first announcement that no error has followed.
  Result<> NoneOutstanding() const;

 private:
  struct Announcement {
    std::string text;
    bool came = false;
  };

  void Read(std::string_view error);

  mutable std::mutex mutex_;  // any thread may log
  std::vector<Announcement> announcements_;
  std::string firstUnannounced_;
  LogSystem::OutputFunction before_;
};

}  // namespace vextor::practice
