// The cards from which the player chooses the leader in office; those not owned yet are locked.
#pragma once

#include "framework/windows/SmartResWindow.h"

namespace vextor {

class LeaderListPanel {
 public:
  explicit LeaderListPanel(SmartResWindow& page);
  LeaderListPanel(const LeaderListPanel&) = delete;

  /// With the red dots, also that of the button which opens it.
  void Refresh();
  bool IsOpen() const { return page_.ui.Page("changeleader") != 0; }
  void Close() const { page_.ui.Page("changeleader", 0); }

 private:
  Node AddCard(int leaderId, bool locked) const;
  void OnClickLeader(int64_t guid) const;
  void SelectLeaderInOffice() const;

  SmartResWindow& page_;
  Node cards_;
};

}  // namespace vextor
