#include "framework/windows/RemainTimeCounter.h"

#include "engine/Format.h"

namespace vextor {

using namespace std::chrono;

RemainTimeCounter::RemainTimeCounter(Node shower, DateTime endTime, Options options)
    : endTime(endTime), shower_(std::move(shower)), options_(std::move(options)), sinceWritten_(options_.interval) {}

void RemainTimeCounter::Update() {
  sinceWritten_ += Time::Delta();
  if (sinceWritten_ < options_.interval) return;
  sinceWritten_ = 0;
  if (const std::string text = GetRemainTimerStyle(); !text.empty()) {
    shower_.Text(text);
  } else if (options_.dailyLoop) {
    endTime += days(1);
    shower_.Text(GetRemainTimerStyle());
  } else if (const Action ended = options_.endCallBack) {
    ended();
  }
}

std::string RemainTimeCounter::GetRemainTimerStyle() const { return TimeDataTool::GetRemainTimeShow(endTime); }

ActivityRemainTimeCounter::ActivityRemainTimeCounter(Node dayShower, Node shower, DateTime endTime, float interval,
                                                     Action ended)
    : RemainTimeCounter(std::move(shower), endTime, {.interval = interval, .endCallBack = std::move(ended)}),
      dayShower_(std::move(dayShower)) {}

std::string ActivityRemainTimeCounter::GetRemainTimerStyle() const {
  const seconds left = std::max(floor<seconds>(endTime - TimeDataTool::GetCurrentTime()), 0s);
  dayShower_.Text(left / days(1));
  if (left == 0s) return {};
  return Format("{0:D2}:{1:D2}:{2:D2}", left % days(1) / 1h, left % 1h / 1min, left % 1min / 1s);
}

}  // namespace vextor
