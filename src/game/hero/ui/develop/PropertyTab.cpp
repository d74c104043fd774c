#include "game/hero/ui/develop/PropertyTab.h"

#include "engine/LogSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/hero/HeroQueries.h"
#include "game/hero/HeroTables.h"
#include "game/unit/PropertyManageCtrl.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {

void PropertyTab::Show(const NormalHero& hero) const {
  ShowAttributes(hero);
  RefreashLevelAndExp(hero);
  RefreasHeroSkill(hero);
}

void PropertyTab::ShowAttributes(const NormalHero& hero) const {
  // In the order of the attributes' list. The first two names mislead: health comes before attack.
  constexpr std::array propertyGroup{
      "ATKComponent",     "HPComponent",        "DEFComponent",           "SPEEDComponent",
      "CRIRATEComponent", "criDamageComponent", "exceptionRateComponent", "exceptionResistComponent"};
  for (int position = 0; const AttributeRow& attribute : PropertyManageCtrl::Rows(*hero.info.attr)) {
    const Node row = ui[propertyGroup.at(position++)];
    const auto value = PropertyManageCtrl::SplitHeroPropertyValue(attribute.value);
    row["title"].Text(attribute.name);
    row["BaseProperty"].Text(value.val1);
    row.Page("property", value.haveEquipValue ? "plus" : "base")["plusProperty"].Text(value.val2);
    row.Page("c1", std::max(GetHeroPropertyLV(hero.GetConfigId(), position), 0));
    if (std::cmp_less_equal(position, PropertyManageCtrl::basicCount)) row.Page("type", position);
  }
}

void PropertyTab::RefreashLevelAndExp(const NormalHero& hero) const {
  const Node panel = ui["levelComponent"], bar = panel["n6"];
  panel["CurrentValue"].Text(hero.GetLevel());
  panel["MaxValue"].Text(Table<HeroDataSet>().GetLimitLevelByStar(hero.GetStar()));
  const auto* row = Table<HeroDataSet>().GetHeroExpData(hero.GetStar(), hero.GetLevel());
  if (!row) {
    LogSystem::Error("HeroExpTableData is null : star : {0} ||  LV : {1}", hero.GetStar(), hero.GetLevel());
  } else if (IsMaxLv(hero)) {
    bar.Value(1, 1)["title"].Text(LocalizedDataTool::GetString("FULL_LV"));
  } else {
    bar["title"].Text("");  // a layout without a count of its own would keep the words
    bar.Value(static_cast<double>(hero.GetExp()), row->exp);
  }
}

void PropertyTab::RefreasHeroSkill(const NormalHero& hero) const {
  const Node list = ui["skillList"].Clear();
  for (const LearntSkill& learnt : LearntSkills(hero)) {
    const auto skill = GetISkillData(learnt.id);
    if (!skill) continue;
    SkillIconWithLv& icon = list.Add<SkillIconWithLv>().Init(skill, learnt.level);
    icon.ui.Click([this, &icon] { icon.ShowSkillMsgTip({}, /*isNew=*/false, ui["skillPos"]); });
  }
  if (list.Count() == 0) return;
  ui.Page("type", list.Count() - 1);
  const std::vector<int> gaps = ConstantDataTool::GetListInt("hero_skill_gap");
  if (const int* gap = RowAt(gaps, list.Count() - 1)) list.Gap({static_cast<float>(*gap), 0});
}

}  // namespace vextor
