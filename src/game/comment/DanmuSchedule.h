// Bullet comments ("danmu"), and when each of a show sets out across the screen. Times are milliseconds.
#pragma once

#include <string>
#include <vector>

#include "game/story/StoryEvents.h"

namespace vextor {

/// The fields are named as the service names them.
struct DanmuLine {
  std::string G;  ///< the author's guid
  std::string N;  ///< the author's name
  int W = 0;
  int S = 0;      ///< the story
  std::string C;  ///< the text
  int T = 0;      ///< as StoryMoment::time
  int64_t I = 0;
  int D = 0;
};

class DanmuSchedule {
 public:
  /// In a movie the lines keep their times. Those of a battle, and of the dialog's line, are strewn over one pass.
  void Start(const StoryMoment& moment, std::vector<DanmuLine> lines);
  /// The clock runs on.
  void DropLines();
  /// To set out with the next frame.
  void AddNow(DanmuLine line);

  void Advance(double milliseconds) { now_ += milliseconds; }
  /// Begins anew, if the pass is over and this kind of show repeats.
  void RepeatIfOver();
  /// The next line whose time has come, once; null if there is none.
  const DanmuLine* TakeDue();

  double Now() const { return now_; }

 private:
  void Strew(int interval);

  std::vector<DanmuLine> lines_;  // by T, on this clock
  size_t next_ = 0;
  double now_ = 0;  // in whole milliseconds it would fall behind the movie
  int allTime_ = 0;
  bool repeats_ = false;
};

}  // namespace vextor
