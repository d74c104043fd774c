#include "game/debug/CreatLogManager.h"

#include <ctime>

#include "engine/LogSystem.h"
#include "engine/time/Loop.h"

namespace vextor {

const Path& CreatLogManager::SavePath() const {
  if (!IsFile(file_)) Write("");
  return file_;
}

void CreatLogManager::SetInfo(std::string_view data) {
  if (stamp_ == Stamp::Time) entries_ += Format("【{0}】", Now());
  entries_.append(data).push_back('\n');
  Write(entries_);
}

std::string CreatLogManager::Reader() const {
  const auto content = ReadFile(SavePath());
  if (!content) LogSystem::Error("{0}", content.error().reason);
  return content ? *content : "";
}

void CreatLogManager::Write(std::string_view content) const {
  if (const auto written = WriteFile(file_, content); !written) LogSystem::Error("{0}", written.error().reason);
}

std::string CreatLogManager::Now() {
  const auto now = static_cast<time_t>(Time::Utc());
  tm local{};
  localtime_r(&now, &local);
  return Format("{0}/{1}/{2} {3}:{4:D2}:{5:D2}", local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour,
                local.tm_min, local.tm_sec);
}

}  // namespace vextor
