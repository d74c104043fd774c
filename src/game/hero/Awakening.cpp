#include "game/hero/Awakening.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/hero/HeroQueries.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/Skills.h"

namespace vextor {

bool AwakeningIsLocked() {
  return Mirror<ServerPlayerData>().level() < ConstantDataTool::GetIntVal("guide_lock_awake");
}

Refusal WhyNoAwakening(const NormalHero& hero) {
  if (AwakeningIsLocked()) return "LOCK_AWAKE";
  const HeroMainTableData* form = hero.heroMain;
  return form && (form->awakechange != 0 || form->beforechange != 0) ? "" : "HERO_NONE_AWAKE";
}

Awakening Awakening::Of(const NormalHero& hero) {
  const HeroMainTableData* form = hero.heroMain;
  if (!form) return {};
  const auto& tables = Table<HeroAwakeDataSet>();
  Awakening way{.row = tables.GetHeroAwakeData(form->awakechange), .done = std::max(*hero.info.awakeTimes, 0)};
  if (!way.row && form->beforechange > 0) way.row = tables.GetHeroAwakeData(form->id);
  if (!way.row) return way;

  if (form->beforechange > 0 && way.done == 0) way.done = static_cast<int>(way.row->partList.size());  // born so
  for (const LearntSkill& skill : LearntSkills(hero)) {
    if (GetSkillIdGroupById(skill.id) == GetSkillIdGroupById(way.row->awakeskill)) way.skillLevel = skill.level;
  }
  return way;
}

const HeroAwakeContentDataTable* Awakening::Step(int step) const {
  const int* id = row ? RowAt(row->partList, step) : nullptr;
  return id ? Table<HeroAwakeDataSet>().GetHeroAwakeContentData(*id) : nullptr;
}

}  // namespace vextor
