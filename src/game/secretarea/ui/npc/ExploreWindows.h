// An exploration asks for one hero from outside the team. These two popups are only its frame: the words, the options
// and what becomes of the chosen hero are left to a script, which also calls what the popups do not run themselves.
#pragma once

#include "game/secretarea/ui/npc/NpcDialog.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

class ExploreWindow : public NpcDialog {
 public:
  /// The figure zooms into its place.
  void CreateHero(const std::string& animID) const;

 protected:
  using NpcDialog::NpcDialog;
};

class ExploreDialogRoomWindow : public ExploreWindow {
 public:
  ExploreDialogRoomWindow() : ExploreWindow("ExploreDialogRoomWindow") {}

  void InitRes() const { ShowMoney(ui["haveRes"]); }
  void InitSelect() const { ui["selectList"].Clear(); }

 private:
  void RunActive() override;

  RoutineHandle countDown_;
};

class ExploreRoomWindow : public ExploreWindow {
 public:
  ExploreRoomWindow() : ExploreWindow("ExploreRoomWindow") {}

  /// Back to the dialog.
  void Close() override;

  void InitRes() const { ShowMoney(ui["resourcesComponent"]); }
  void InitHeroList();

  HeroPtr chosen;  ///< null until the player confirms

 private:
  void OnInit() override;
  void RunActive() override;

  std::vector<HeroPtr> candidates_;
  int tapped_ = 0;
};

}  // namespace vextor
