#include "game/hero/ui/develop/DevelopPanel.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagExtension.h"
#include "game/hero/HeroTables.h"

namespace vextor {

void ListStars(const Node& list, int stars, bool awake) {
  list.Clear();
  constexpr std::string_view awakenedStar = "ui://naoy299zsu0g6n";
  for (int star = 0; star < std::min(stars, maxHeroStar); ++star) list.Add(awake ? awakenedStar : "");
}

void ShowRarityIndex(const Node& panel, const HeroMainTableData& hero) {
  panel.Page("c1", std::max<int>(hero.colorQuality, HQ_N) - HQ_N);
  if (panel.HasController("IsSpHero")) panel.Page("IsSpHero", hero.issp == 1 ? "Yes" : "No");
}

void ShowBagCount(const Node& panel, int count, int capacity) {
  constexpr Color orange{0.9f, 0.35f, 0.02f}, black{0, 0, 0}, red{1, 0, 0};
  panel["NumShow"].Text(count).Tint(count < capacity ? orange : red);
  panel["MaxNum"].Text(capacity).Tint(count < capacity ? black : red);
}

void OfferBagExtension(BagType bag) {
  if (NextBagStep(bag).next) return GotoBuyExternBag(bag);
  Windows().ShowPopWarningByIndex("BAG_LEVEL_TOP");
}

float DrawingScaleOf(const HeroMainTableData& hero) { return hero.drawingScale > 0 ? hero.drawingScale : 1; }

Vec2 DrawingOffsetOf(const HeroMainTableData& hero) {
  const std::vector<int>& offset = hero.drawingOffset;
  return offset.size() == 2 ? Vec2{static_cast<float>(offset[0]), static_cast<float>(offset[1])} : Vec2{};
}

}  // namespace vextor
