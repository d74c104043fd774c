// One hero of the archive. Who has not been collected keeps the profile and the missions locked.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/hero/Archive.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {

struct HeroAchivesTableData;

class HeroAchiveRecordWindow : public PageWindow {
  void OnInit() override;
  void OnShown() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;

  /// -1 if the hero is not among those to step through.
  int Index() const;
  void Step(int by);
  void RefeshHeroMsg(const HeroMainTableData& hero);
  void ShowCredits(const HeroAchivesTableData& entry) const;
  void ShowFigure();
  void InitPageReward() const;
  void OnClickLockableTab() const;
  void OnCloseButton();

  const HeroMainTableData* hero_ = nullptr;
  std::vector<const HeroMainTableData*> heroList_;
  bool isLock_ = true;
  bool fromArchive_ = false;  // whose page waits as the player has left it
  HeroStand stand_;
};

}  // namespace vextor
