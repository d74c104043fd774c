#include "game/unit/LeaderHero.h"

#include "engine/LogSystem.h"
#include "game/hero/HeroTables.h"

namespace vextor {

void LeaderHero::Init(const LeaderInfo& record) {
  info = record;
  heroMain = Table<HeroDataSet>().GetHeroData(info.config_id);
  if (!heroMain) LogSystem::Error("cant not get herodata id= {0}", info.config_id);
}

void LeaderHero::SetExpAndLv(int level, int64_t exp) {
  info.exp = exp;
  info.level = level;
}

}  // namespace vextor
