// The current hero: figure, name and stars, and the buttons that lock, lend, dress and discuss it.
#pragma once

#include "game/hero/ui/develop/DevelopPanel.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {

class HeroInfoPanel : public DevelopPanel {
 public:
  /// `page` is the whole page, for the buttons stand all over it.
  HeroInfoPanel(const Node& page, HeroDevelopDataMange& state);

  /// The next figure grows in slowly.
  void ExpectEntrance() { isInitSpine_ = true; }
  /// Nobody speaks beside the bench.
  void FollowView() { stand_.silent = data.view == DevelopView::Develop; }
  /// Builds the figure anew, who speaks a line.
  void Show();
  /// The arrows, the lock and the mark of the assist hero.
  void ShowButtons() const;
  /// Glides to where the view has the figure.
  void MoveFigure() const;
  void CreateHero(int fashionId);

  /// Opens the skin popup, or gives it the hero who is now current.
  void OnClickFashionBtn();
  bool FashionIsOpen() const { return openFashionWin_; }
  void OnExitFashion(bool towardsShop);
  /// The player is on the page again: a popup that was left for the shop comes back.
  void ResumeFashion();
  void ForgetShopVisit() { isGotoShop_ = false; }

 private:
  struct Stance {
    Vec2 position, scale;
  };
  Stance StanceOf(const HeroMainTableData& hero) const;
  void PlayEntrance(Vec2 scale);
  void OnClickChangeAssetHero() const;
  void OnClickLockHero() const;

  const Node info_, holder_;
  const Vec2 holdInitPos_;
  HeroStand stand_;
  bool isInitSpine_ = true, openFashionWin_ = false, isGotoShop_ = false;
};

}  // namespace vextor
