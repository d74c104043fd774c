// What the panels of the hero page share: its state, and the few things that several of them draw.
#pragma once

#include <set>

#include "engine/ui/Node.h"
#include "game/bag/BagExtension.h"
#include "game/hero/Bench.h"
#include "game/hero/HeroList.h"

namespace vextor {

enum class DevelopView { Bag, Pieces, Detail, Develop };

/// The pages of the bench; None while it has had no head.
enum class BenchTab { None, Upgrade, Evolution, Skill };

struct HeroDevelopDataMange {
  HeroList heroes;
  Bench bench;
  DevelopView view = DevelopView::Bag;
  BenchTab tab = BenchTab::None;
  HeroPro beforeHeroUpMsg;         ///< the head as it was at the last request
  std::set<int64_t> madeOfPieces;  ///< guids
};

/// A panel binds its buttons when it is made, so it stays where it is.
class DevelopPanel {
 public:
  DevelopPanel(const DevelopPanel&) = delete;

 protected:
  DevelopPanel(const Node& node, HeroDevelopDataMange& state) : ui(node), data(state) {}

  const Node ui;
  HeroDevelopDataMange& data;
};

/// The row of filter tabs begins with "all"; the others count down from the best.
constexpr int StarOfTab(int tab) { return tab > 0 ? maxHeroStar + 1 - tab : 0; }
constexpr int QualityOfTab(int tab) { return tab > 0 ? HQ_UR + 1 - tab : 0; }

void ListStars(const Node& list, int stars, bool awake = false);

/// The pages "c1" and "IsSpHero".
void ShowRarityIndex(const Node& panel, const HeroMainTableData& hero);

/// The texts "NumShow" and "MaxNum", in red for a bag that is full.
void ShowBagCount(const Node& panel, int count, int capacity);

/// Offers the next extension, or says that there is none.
void OfferBagExtension(BagType bag);

/// The factor by which the hero is drawn on a page.
float DrawingScaleOf(const HeroMainTableData& hero);
Vec2 DrawingOffsetOf(const HeroMainTableData& hero);

}  // namespace vextor
