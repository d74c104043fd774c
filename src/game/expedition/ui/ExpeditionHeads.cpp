#include "game/expedition/ui/ExpeditionHeads.h"

#include "engine/LogSystem.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"

namespace vextor {

void HeadWithHealth::ShowHealth(CarriedHealth health) {
  dead_ = health.Dead();
  ui.Page("state", dead_ ? "die" : "live");
  ui["hpProgress"].Value(static_cast<double>(health.left), static_cast<double>(health.max));
}

void HeroHead_Expedition::Init(const std::shared_ptr<NormalHero>& hero, HealthIn mode) {
  Head().Init(hero);
  if (!hero) return LogSystem::Error("NormalHero is null: {0}", ui.Path());
  if (!hero->info.attr.Has()) return LogSystem::Error("NormalHero Info Attr is null: {0}", hero->GetConfigId());
  if (!hero->info.attr->MaxHp.Has()) {
    LogSystem::Error("NormalHero Info Attr MaxHp is null");
    return LogSystem::Error("NormalHero Config : {0}", hero->GetConfigId());
  }
  ShowHealth(CarriedHealth::Of(*hero->info.attr, mode));
  ui.Page("first", hero->info.SecretAreaUsed != 0 ? "no" : "yes");
}

void MonsterHead_Expedition::Init(const HeroMainTableData* row, const EnemyPropertyData* property, int64_t curHp,
                                  int stars, int lv) {
  if (!row || !property) {
    return LogSystem::Error("HeroMainTableData Or EnemyPropertyData is null: {0}, {1}",
                            ValueOf(row, &HeroMainTableData::id), ValueOf(property, &EnemyPropertyData::id));
  }
  Head().Init(row, property, stars, lv);
  ShowHealth(CarriedHealth::Of(curHp, property->HP));
}

void MonsterHead_Expedition::ShowTip(const Node& host) {
  ui.Select(false);
  Head().ShowTip(host);
}

}  // namespace vextor
