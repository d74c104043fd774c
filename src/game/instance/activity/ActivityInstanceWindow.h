// The activity instances side by side, or one of them opened. An IntArg names a level that is to be fought again.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/instance/activity/CmptInstance.h"

namespace vextor {

class ActivityInstanceWindow : public PageWindow {
 public:
  void UpdateData();
  void OnClickBackButton();
  void HideSpine() const;

 private:
  void OnInit() override;
  void OnShown() override { ShowResources(); }
  void InitData(const EventArgs& args) override;
  void AfterInitEnd() override;
  void Refresh() override { UpdateData(); }
  void Close() override { OnClickBackButton(); }

  void ShowResources() const;
  void BuildList();
  std::vector<CmptInstance*> Entries() const;
  /// The last that passes the test, or null.
  CmptInstance* FindEntry(const std::function<bool(const ActivityInstanceData&)>& test) const;
  InstanceCard* OpenedCard() const { return opened_ ? opened_.As<CmptInstance>().card.get() : nullptr; }

  void OpenItem(const CmptInstance& entry);
  /// With an empty handle, all are listed.
  void ShowOpened(const Node& entry);
  /// False if the player lacks what it costs.
  bool OnClickFight(const ActivityInstanceTableData& instance, const LevelInfoData& level) const;

  Node opened_;
  const LevelInfoData* again_ = nullptr;
  RoutineHandle openings_;
  PlotLauncher launcher_{*this, [this] { return OpenedCard() ? OpenedCard()->Choice() : PlotChoice{}; }};
};

}  // namespace vextor
