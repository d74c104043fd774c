#include "game/hero/HeroList.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/hero/Bench.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/UnitOrder.h"

namespace vextor {

void HeroList::Refresh(Order order) {
  all_ = Mirror<ServerHeroData>().GetNormalHeroList();
  std::erase_if(all_, [](const HeroPtr& hero) { return !hero || !hero->heroMain; });
  SortForList(all_);
  if (order == Order::CommonsLast)
    std::ranges::stable_partition(all_, [](const HeroPtr& hero) { return hero->heroMain->colorQuality != HQ_N; });
}

void HeroList::Select(HeroFilter filter) {
  listed_ = all_;
  std::erase_if(listed_, [filter](const HeroPtr& hero) {
    return (filter.star != 0 && hero->info.star_level != filter.star) ||
           (filter.colorQuality != 0 && hero->heroMain->colorQuality != filter.colorQuality);
  });
}

void HeroList::SelectOfStart(int star) {
  Select({.star = star});
  std::ranges::stable_sort(listed_, {}, [rabbit = ConstantDataTool::GetIntVal("rabbit_hero_id")](const HeroPtr& hero) {
    const HeroMainTableData& row = *hero->heroMain;
    return std::tuple(row.id != rabbit, row.colorQuality, *hero->info.level, row.id);
  });
}

void HeroList::SelectOfSkill(const NormalHero* head, HeroFilter filter) {
  Select(filter);
  std::erase_if(listed_, [head](const HeroPtr& hero) { return !RaisesSkillOf(head, *hero); });
}

HeroPtr HeroList::At(int index) const { return index >= 0 && index < Count() ? listed_[index] : nullptr; }

int HeroList::IndexOf(int64_t guid) const {
  const auto found = std::ranges::find_if(listed_, [guid](const HeroPtr& hero) { return hero->info.guid == guid; });
  return found == listed_.end() ? -1 : static_cast<int>(found - listed_.begin());
}

HeroPtr HeroList::FirstOfGroup(int group) const {
  const auto found = std::ranges::find(listed_, group, &HeroBase::GetNormalHeroGroupId);
  return found == listed_.end() ? nullptr : *found;
}

HeroPtr HeroList::Current() const {
  const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(curHeroGUID);
  return hero && hero->heroMain ? hero : nullptr;
}

}  // namespace vextor
