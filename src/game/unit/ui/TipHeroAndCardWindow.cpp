#include "game/unit/ui/TipHeroAndCardWindow.h"

#include "game/bag/ui/ItemIcons.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/SkillIcon.h"
#include "game/unit/ui/UnitTip.h"

namespace vextor {

void TipHeroAndCardWindow::OnInit() {
  Content("CommonTools", "HeroCardInfo");
  CloseAt("bgBlack");
}

void TipHeroAndCardWindow::Fill(const ClientItemData& hero) {
  const auto& heroes = Table<HeroDataSet>();
  const HeroInfo* owned = hero.Record<HeroInfo>();
  const int id =
      owned ? *owned->config_id : ValueOf(heroes.GetHeroCardData(hero.GetItemId()), &HeroCardTableData::heroID);
  const HeroMainTableData* row = heroes.GetHeroData(id);

  AttributeRows attributes;
  if (const auto* base = heroes.GetHeroPropertyData(id, hero.GetStarLevel(), hero.GetLevel())) {
    for (const int attribute : std::span(displayedAttributes).first(PropertyManageCtrl::basicCount)) {
      attributes.push_back(PropertyManageCtrl::Bonus(attribute, attribute == ATE_CRIRATE ? AADDTYPE_PRE : AADDTYPE_NUM,
                                                     PropertyManageCtrl::GetHeroPropertyValue(attribute, base),
                                                     /*useplus=*/false));
    }
  }
  ui["monsterHead"].As<IconHeroCard>().Init(hero);
  UnitTip::Fill(ui, row, attributes);
  SkillIcon::Fill(ui["skillList"], CollectSkillDataList(row), [](SkillIcon& icon) { icon.ShowSkillTip(); });
}

}  // namespace vextor
