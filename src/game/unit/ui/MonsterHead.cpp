/*
 * Shows a monster's head from its hero row and enemy record, and opens a tip that repeats the head
 * and adds attributes and skills. Init keeps both pointers, and ShowTip hands them on to the tip.
 */
#include "game/unit/ui/MonsterHead.h"

#include "engine/LogSystem.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {

MonsterHead& MonsterHead::Init(const HeroMainTableData* row, const EnemyPropertyData* enemy, int stars, int lv) {
  if (!row || !enemy) {
    LogSystem::Error("HeroMainTableData Or EnemyPropertyData is null: {0}, {1}", ValueOf(row, &HeroMainTableData::id),
                     ValueOf(enemy, &EnemyPropertyData::id));
    // The head stays as it was, including the monster it already held.
    return *this;
  }
  heroMain = row;
  property = enemy;
  UnitLook look = UnitLook::Of(*row, *enemy);
  // A negative value means no override: `stars` of -1 keeps the enemy's own, while 0 really shows
  // none. The same goes for `lv`.
  if (stars >= 0) look.star = stars;
  if (lv >= 0) look.level = lv;
  ShowUnitLook(ui, look);

  constexpr int boss = 1;
  if (ui.HasController("monsterType")) ui.Page("monsterType", enemy->enemyType == boss ? "boss" : "normal");
  return *this;
}

void MonsterHead::ShowTip(const Node& host) {
  ui.Select(false);
  // Init sets both pointers together, so testing one is enough before using the other.
  if (heroMain) MonsterInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(*heroMain, *property);
}

void MonsterInfoUI::Init(const HeroMainTableData& row, const EnemyPropertyData& enemy) {
  if (const Node head = ui.Find("monsterHead")) head.As<MonsterHead>().Init(&row, &enemy);
  Fill(ui, &row, PropertyManageCtrl::Rows(enemy));
  SkillIcon::Fill(ui["skillList"], CollectSkillDataList(&row), [](SkillIcon& icon) { icon.ShowSkillTip(); });
}

}  // namespace vextor
