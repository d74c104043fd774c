// The arena's front page, from which everything else in it is reached.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

class ArenaWindow : public PageWindow {
 public:
  void Close() override;

 private:
  void OnInit() override;
  void OnShown() override;

  void Draw() const;
  void DrawTickets() const;
  void DrawCoachCount() const;
  Routine WatchCoaches() const;
};

}  // namespace vextor
