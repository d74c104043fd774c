#include "practice/ErrorWatch.h"

#include <algorithm>

namespace vextor::practice {

ErrorWatch::ErrorWatch() : before_(LogSystem::SetOutput({})) {
  LogSystem::SetOutput([this](LogType type, std::string_view line) {
    if (type >= LogType::Error) Read(line);
    if (before_) before_(type, line);
  });
}

ErrorWatch::~ErrorWatch() { LogSystem::SetOutput(before_); }

void ErrorWatch::Announce(std::string text) {
  const std::scoped_lock lock(mutex_);
  announcements_.push_back({std::move(text)});
}

void ErrorWatch::Read(std::string_view error) {
  const std::scoped_lock lock(mutex_);
  bool announced = false;
  for (Announcement& announcement : announcements_) {
    if (error.find(announcement.text) != error.npos) announced = announcement.came = true;
  }
  if (!announced && firstUnannounced_.empty()) firstUnannounced_ = error.substr(0, error.find('\n'));
}

Result<> ErrorWatch::NoneUnannounced() const {
  const std::scoped_lock lock(mutex_);
  return firstUnannounced_.empty() ? Result<>() : Fail("the log says {0}", firstUnannounced_);
}

Result<> ErrorWatch::NoneOutstanding() const {
  const std::scoped_lock lock(mutex_);
  const auto outstanding = std::ranges::find(announcements_, false, &Announcement::came);
  return outstanding == announcements_.end() ? Result<>() : Fail("no error said \"{0}\"", outstanding->text);
}

}  // namespace vextor::practice
