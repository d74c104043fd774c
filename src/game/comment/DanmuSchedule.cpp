#include "game/comment/DanmuSchedule.h"

#include <algorithm>

#include "engine/Random.h"
#include "framework/tables/ConstantDataTool.h"

namespace vextor {

void DanmuSchedule::Start(const StoryMoment& moment, std::vector<DanmuLine> lines) {
  const auto constant = ConstantDataTool::GetIntVal;
  lines_ = std::move(lines);
  now_ = 0;
  repeats_ = false;
  switch (moment.type) {
    case DanmuType::Movie: now_ = moment.time; break;
    case DanmuType::Dialog:
      std::erase_if(lines_, [&](const DanmuLine& line) { return line.T != moment.time; });
      allTime_ = moment.allTime != 0 ? moment.allTime : constant("danmu_dialog_time");
      repeats_ = constant("danmu_dialog_loop") == 1;
      Strew(constant("danmu_dialog_interval_time"));
      break;
    case DanmuType::Battle:
      allTime_ = constant("danmu_battle_time");
      repeats_ = constant("danmu_battle_loop") == 1;
      Strew(constant("danmu_battle_interval_time"));
      break;
  }
  std::ranges::stable_sort(lines_, {}, &DanmuLine::T);
  next_ = std::ranges::count_if(lines_, [this](const DanmuLine& line) { return line.T < now_; });
}

void DanmuSchedule::Strew(int interval) {
  const int slots = interval > 0 ? allTime_ / interval : 0;
  for (DanmuLine& line : lines_) line.T = interval * Random::Range(0, slots) + Random::Range(0, interval);
}

void DanmuSchedule::DropLines() {
  lines_.clear();
  next_ = 0;
}

void DanmuSchedule::AddNow(DanmuLine line) {
  line.T = static_cast<int>(now_);
  lines_.insert(lines_.begin() + next_, std::move(line));
}

void DanmuSchedule::RepeatIfOver() {
  if (!repeats_ || now_ <= allTime_) return;
  now_ = 0;
  next_ = 0;
}

const DanmuLine* DanmuSchedule::TakeDue() {
  return next_ < lines_.size() && lines_[next_].T < now_ ? &lines_[next_++] : nullptr;
}

}  // namespace vextor
