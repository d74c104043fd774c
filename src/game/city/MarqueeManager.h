// Queues the server's notices and hands them to the marquee one at a time. It counts in whole seconds of server time.
#pragma once

#include <optional>

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "game/city/MarqueeArgs.h"

namespace vextor {

class MarqueeManager : public Single<MarqueeManager> {
 public:
  MarqueeManager();

  void ShowNewMarquee(const MarqueeArgs& notice);
  void Update();

  bool HasMarqueeData() const { return !marqueeQueue_.empty(); }

 private:
  struct MarqueeData {
    MarqueeArgs notice;          // its repeatCount is the showings still to come
    int index = 0;               // in the order of arrival
    int64_t repeatTimes = 0;     // seconds between two showings
    int64_t curRepeatTimes = 0;  // of those, still to wait
  };

  void PlayMarqueeEnd();
  void AddMarqueeData(MarqueeData data);
  void SendMarqueeMessage();

  std::vector<MarqueeData> marqueeQueue_;   // the next first
  std::vector<MarqueeData> loopQueue_;      // shown, and waiting for their next turn
  bool isPlaying_ = false;                  // also during the pause before the next
  std::optional<int64_t> sendMarqueeTime_;  // the last second of that pause
  int64_t curTime_ = 0;
  int arrivals_ = 0;
  Lifetime life_;
};

}  // namespace vextor
