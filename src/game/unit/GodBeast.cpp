#include "game/unit/GodBeast.h"

#include "game/beast/BeastTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"

namespace vextor {

GodBeast::GodBeast(const GodBeastInfo& record)
    : godBeastMain(Table<GodbeastDataSet>().GetBattleGodbeastData(record.config_id)) {
  info = record;
  heroMain = Table<HeroDataSet>().GetHeroData(record.config_id);
}

std::vector<int> GodBeast::GetSkillIdList() const { return CollectSkillDataList(heroMain); }

}  // namespace vextor
