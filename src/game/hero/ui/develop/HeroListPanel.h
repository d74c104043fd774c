// The heads of the player's heroes with their marks, the filters above them, and their count.
#pragma once

#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class HeroListPanel : public DevelopPanel {
 public:
  /// `tapped` hears of every tap on a head, and `filled` whenever others are listed.
  HeroListPanel(const Node& bag, HeroDevelopDataMange& state, std::function<void(const HeroPtr&)> tapped,
                Action filled);

  // Each takes the heroes from the mirror anew.
  void Refresh();       ///< under the same filter
  void ShowFiltered();  ///< the same, but no longer the material for a star
  void ShowAllHero();   ///< without a filter
  void SelectOfStart(int star);

  /// The marks have changed.
  void Redraw() const { ui["HeroList"].Redraw(); }
  /// Scrolls to the current hero, and leaves the line above in view.
  void ResetPos() const;
  void ScrollToTop() const { ui["HeroList"].ScrollTo(0); }
  void SetHeroCount() const;

 private:
  void SetFilter(int tab);
  void Fill();
  void RenderHeroList(int index, const Node& row) const;
  Node StarTabs() const { return ui["ScreenBarComponentStarn8/ScreenBarClassList"]; }
  Node QualityTabs() const { return ui["ScreenBarComponentClass/ScreenBarClassList"]; }

  Action filled_;
  bool byQuality_ = false;
  int curIndex_ = 0;      // the tab of the filter in use
  int materialStar_ = 0;  // while it lists the material for a star
};

}  // namespace vextor
