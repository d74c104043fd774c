// Training against the arena's coaches.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"
#include "game/arena/ArenaRules.h"

namespace vextor {

/// One coach of the list.
class TrainItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ArenaWindow/PreRoomInvitationItem";

  void SetInfo(const PVCTrainTableData& row, const PVCTrain& coach);

 private:
  /// Counts down to the end of his rest.
  Routine ShowState() const;
  void SetReward(const PVCTrainTableData& row) const;

  PVCTrain coach_;
  RoutineHandle state_;
};

class CoachWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs&) override;
  void Close() override;

 private:
  void OnInit() override;
  void OnShown() override;
  void RefreshUI();
};

/// The page of one coach, opened with an ArenaWindowArge.
class CoachMatchWindow : public PageWindow {
 public:
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void Close() override;

  /// A tap on the coach's box, for a script to bind. An earned one does nothing, for the server has no request for it.
  void GetTrainItem() const;

 private:
  void OnInit() override;
  void RefreshCoachMatchMsg() const;
  void OnStartButton() const;

  int curTrainId_ = 0;
  PVC_BOX_INFO box_;  // as the mirror had it at its last announcement
};

}  // namespace vextor
