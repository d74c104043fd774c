// The team window as a popup that covers the screen. The team is changed in place, and stored on no server.
// It is opened with a TeamSetup, or with LevelTeamArgs.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/team/TeamRules.h"
#include "game/team/ui/TeamLists.h"
#include "game/team/ui/TeamSelection.h"

namespace vextor {

struct HireOffer;

/// Which item a mode's popup shows, and the names in which it departs from the others.
struct TeamPopupLayout {
  std::string_view package = "TeamSelectionWindow", item = "TeamSelectionWindow";
  std::string_view start = "startbutton";
  ChooserPages beastPages = beastChooserPages, leaderPages;
  bool guardsChoosers = true;  ///< leader and beast cannot be changed before the story has taught it
};

class TeamPopup : public EnforceWindow {
 public:
  TeamPopup() = default;
  explicit TeamPopup(TeamPopupLayout layout) : layout_(layout) {}

  void SetData(const EventArgs& args) override;
  void Close() override;
  bool IsOpaqueFullScreen() override { return true; }

  /// For a script: the nearer a hero of the list is to its middle, the larger.
  void DoSpecialEffect() const;
  // For a script that lets the player hold the story hero's head: it has no tip to show.
  void OnClickShowHelpHeroMsg(const Node& head) const;
  void OnEndShowHelpHeroMsg(const Node& head) const { head.Select(false); }

 protected:
  void OnInit() override;
  TeamDraft& Team() { return selection_->Team(); }
  void PutDown(int pos);

  std::optional<TeamSelection> selection_;
  std::optional<HeroPickList> heroes_;

 private:
  void OnShown() override { selection_->OnShown(); }
  void OnHide() override { selection_->OnHide(); }

  void Draw();
  void ListGuests();

  // Each of these changes one slot, unless something refuses.
  void Change(std::optional<int> pos, const std::function<Refusal()>& change);
  void DoSelectHero(const NormalHero& hero);
  void OnSelectFriendHero(const FriendPtr& lender);
  void OnSelectHiredHero(const HireOffer& offer);

  void OpenChooser(int pos);
  void CloseChoosers();

  TeamPopupLayout layout_;
};

}  // namespace vextor
