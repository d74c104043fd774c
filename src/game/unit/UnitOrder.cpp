#include "game/unit/UnitOrder.h"

#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

template <class Ptr>
void SortBestFirst(std::vector<Ptr>& heroes) {
  // Each hero is asked once, for a script may have replaced any of these functions.
  using Ranked = std::pair<std::array<int, 4>, Ptr>;
  std::vector<Ranked> ranked;
  for (Ptr& hero : heroes) {
    const int id = hero->GetConfigId();
    const int quality = ValueOf(Table<HeroDataSet>().GetHeroData(id), &HeroMainTableData::colorQuality);
    ranked.push_back({{hero->GetStar(), quality, hero->GetLevel(), id}, std::move(hero)});
  }
  std::ranges::stable_sort(ranked, std::greater(), &Ranked::first);
  std::ranges::transform(ranked, heroes.begin(), &Ranked::second);
}

}  // namespace

void SortForList(std::vector<HeroPtr>& heroes) { SortBestFirst(heroes); }
void SortForList(std::vector<LeaderPtr>& leaders) { SortBestFirst(leaders); }

}  // namespace vextor
