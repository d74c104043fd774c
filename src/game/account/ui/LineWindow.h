// The popup in which the player queues for a full server. The server says only how long, so the place is a guess.
#pragma once

#include "framework/time/TimeDataTool.h"
#include "framework/windows/EnforceWindow.h"
#include "game/account/AccountEvents.h"

namespace vextor {

class LineWindow : public EnforceWindowOf<LineWindowAgrs> {
 public:
  /// Leaves the queue.
  void Close() override;

 private:
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
  Routine CountDown(DateTime end);
  int PlayersAhead(DateTime end) const;
};

}  // namespace vextor
