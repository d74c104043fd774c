#include "game/city/MarqueeManager.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

int PauseBetweenNotices() { return ConstantDataTool::GetIntVal("marquee_playInterval"); }

}  // namespace

MarqueeManager::MarqueeManager() {
  life_.Keep(RegisterEvent(MessageDefine::ShowNewMarquee, {this, &MarqueeManager::ShowNewMarquee}));
  life_.Keep(RegisterEvent(MessageDefine::PlayMarqueeEnd, {this, &MarqueeManager::PlayMarqueeEnd}));
}

void MarqueeManager::ShowNewMarquee(const MarqueeArgs& notice) {
  if (notice.content.empty() || notice.repeatCount < 1) return;
  const int64_t interval = int64_t{notice.minutes} * 60 / notice.repeatCount;
  AddMarqueeData({notice, ++arrivals_, interval, interval});
}

void MarqueeManager::AddMarqueeData(MarqueeData data) {
  marqueeQueue_.push_back(std::move(data));
  std::ranges::sort(marqueeQueue_, {},
                    [](const MarqueeData& one) { return std::pair(one.notice.priority, one.index); });
  if (!isPlaying_) SendMarqueeMessage();
}

void MarqueeManager::SendMarqueeMessage() {
  isPlaying_ = true;
  const EnforceWindow* marquee = Windows().FindEnforceWindow(EnforceWindowPage::MarqueeWindow);
  if (!marquee || !marquee->IsShowing()) {
    Windows().CloseEnforceWindow(EnforceWindowPage::MarqueeWindow);  // one that an opaque popup has covered
    Windows().OpenEnforceWindow(EnforceWindowPage::MarqueeWindow);
  }
  MarqueeData next = std::move(marqueeQueue_.front());
  marqueeQueue_.erase(marqueeQueue_.begin());
  if (--next.notice.repeatCount > 0) loopQueue_.push_back(next);
  InvokeEvent(MessageDefine::PlayMarquee, next.notice);
}

void MarqueeManager::PlayMarqueeEnd() {
  isPlaying_ = HasMarqueeData();
  if (isPlaying_) sendMarqueeTime_ = TimeDataTool::GetCurrentTimeAsLong() + PauseBetweenNotices();
}

void MarqueeManager::Update() {
  const int64_t now = TimeDataTool::GetCurrentTimeAsLong();
  if (std::exchange(curTime_, now) == now) return;
  // A pause that would now last longer than any should has met a clock that was set back.
  if (sendMarqueeTime_ && (*sendMarqueeTime_ < now || *sendMarqueeTime_ > now + PauseBetweenNotices())) {
    sendMarqueeTime_.reset();
    SendMarqueeMessage();
  }
  for (MarqueeData& waiting : std::exchange(loopQueue_, {})) {
    if (--waiting.curRepeatTimes > 0) {
      loopQueue_.push_back(std::move(waiting));
    } else {
      waiting.curRepeatTimes = waiting.repeatTimes;
      AddMarqueeData(std::move(waiting));
    }
  }
}

}  // namespace vextor
