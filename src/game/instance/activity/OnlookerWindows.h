// The team windows of the activity instances, which in the experience instance also seat the onlookers. Both are opened
// with LevelTeamArgs.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/WarningWindowArg.h"
#include "game/instance/Onlookers.h"
#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

/// An onlooker's place.
class CmptAudience : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamManagerWindow/CmptAudience";

  /// A row for each place; `onlookers` are their guids by place.
  static void Fill(const Node& list, const std::vector<ExpHeroPosInfo>& slots, const std::vector<int64_t>& onlookers);

  void InitData(const HeroPtr& hero, ExpStatus status) const;
};

/// Onlookers are seated in the editor.
class ActivityInstancePVETeamWindow : public TeamPage {
  void InitData(const EventArgs& args) override;
};

/// Onlookers are chosen from the same list as the team, while a panel of their places is open.
class ActivityInstanceTeamWindow : public TeamPopup {
 public:
  ActivityInstanceTeamWindow() : TeamPopup({.item = "ActivityInstanceTeamWindow"}) {}

 private:
  void OnInit() override;
  void SetData(const EventArgs& args) override;

  void OnGetActivityInstanceExpRET(const ActivityInstanceExpArg& reply);
  void ShowChooser(bool open);
  void SelectHero(int64_t guid);
  void RefreshFashionShow();

  Onlookers onlookers_;
  bool choosing_ = false;
};

/// A place is still free: `confirmCall` goes to fill it, `cancelCall` fights as things stand.
class AudienceWarningWindow : public EnforceWindowOf<WarningWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override {}
};

}  // namespace vextor
