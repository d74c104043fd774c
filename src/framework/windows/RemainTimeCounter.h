// Texts that show the time left until a date, for scripts. Their owner calls Update every frame.
#pragma once

#include "engine/ui/Node.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {

/// Hours, or minutes and seconds, in the words of the missions.
class RemainTimeCounter {
 public:
  struct Options {
    float interval = 1;      ///< seconds between two writings; the first Update writes at once
    bool dailyLoop = false;  ///< at its end the date moves on by a day
    Action endCallBack;      ///< without the loop: called at every interval after the end
  };

  RemainTimeCounter(Node shower, DateTime endTime, Options options);
  virtual ~RemainTimeCounter() = default;

  void Update();

 protected:
  /// Empty once the time is over.
  virtual std::string GetRemainTimerStyle() const;

  DateTime endTime;

 private:
  Node shower_;
  Options options_;
  float sinceWritten_;
};

/// "03:04:05", with the whole days in a text of their own.
class ActivityRemainTimeCounter : public RemainTimeCounter {
 public:
  ActivityRemainTimeCounter(Node dayShower, Node shower, DateTime endTime, float interval, Action ended);

 private:
  std::string GetRemainTimerStyle() const override;

  Node dayShower_;
};

}  // namespace vextor
