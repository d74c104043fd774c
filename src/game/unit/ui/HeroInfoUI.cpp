/*
 * Fills a hero's tip from the hero's own state: attributes from its record, then learnt skills,
 * worn equipment and suits. Init sets the equipment up first for the simple form, because the
 * later steps read it from the hero. Icons and rows of an earlier hero are removed as each part is
 * filled, so the panel can be filled again.
 */
#include "game/unit/ui/HeroInfoUI.h"

#include <utility>

#include "framework/tables/LocalizedDataTool.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/hero/HeroQueries.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/PropertyItem.h"
#include "game/unit/ui/SkillIcon.h"
#include "game/unit/ui/SkillPanels.h"

namespace vextor {

void HeroInfoUI::Init(const HeroPtr& hero, bool isSimple) {
  if (!hero || !hero->heroMain) return;
  // Another player's equipment is not in our bag, so it is built from the record before InitEquip
  // collects it.
  if (isSimple) hero->BuildEquipFromInfo();
  ui.Page("tips", isSimple ? 1 : 0);
  if (const Node head = ui.Find("heroHead")) head.As<HeroHead>().Init(hero);
  Fill(ui, hero->heroMain, PropertyManageCtrl::Rows(*hero->info.attr));
  const Node skills = ui["sklillList"].Clear();
  for (const auto& [id, level] : LearntSkills(*hero)) {
    const auto skill = GetISkillData(id);
    // A learnt skill whose data cannot be found gets no icon; the others are still listed.
    if (!skill) continue;
    SkillIcon& icon = skills.Add<SkillIcon>().Init(skill, /*isShowLv=*/true, level);
    icon.ui.Click([&icon] { icon.ShowSkillMsgTip(); });
  }
  InitEquip(*hero);
  InitSuits(*hero, isSimple);
}

void HeroInfoUI::InitEquip(const NormalHero& hero) {
  // The icons sit on fixed column nodes, not in a list that can be cleared, so each is disposed of
  // by hand. The exchange leaves the member empty for the new ones.
  for (const Node& old : std::exchange(equipItemList_, {})) old.Dispose();
  const auto worn = CollectHeroEquip(hero);
  for (size_t slot = 0; slot < worn.size(); ++slot) {
    // An empty slot is skipped but still counted, so each icon lands in the column of its own
    // slot.
    if (!worn[slot]) continue;
    EquipItem& icon = EquipItem::CreateOn(ui[Format("equipmentColumn{0}", slot)]).Init(worn[slot]);
    icon.TapForTip();
    equipItemList_.push_back(icon.ui);
  }
  // The last slot is the accessory's; without one, both texts are emptied so that no earlier
  // hero's remain.
  const EquipMainData* accessory = worn.back() ? worn.back()->mainData : nullptr;
  ui["heroname"].Text(accessory ? LocalizedDataTool::GetDescriptById(accessory->accessory_heroname) : "");
  ui["effect"].Text(accessory ? LocalizedDataTool::GetDescriptById(accessory->accessory_talentDes) : "");
}

void HeroInfoUI::InitSuits(const NormalHero& hero, bool isSimple) const {
  std::vector<int> sets;
  if (isSimple) {
    for (const suitAttr& set : hero.info.suit_info) sets.push_back(set.id);
  } else {
    // A suit is listed once per count: suit 7 with a count of 2 gives two rows.
    for (const auto& [suitId, count] : hero.GetAllSuitEffect()) sets.insert(sets.end(), count, suitId);
  }
  const Node list = ui["suitPropertyList"].Clear();
  for (const int suitId : sets) {
    if (const auto* suit = Table<EquipDataSet>().GetEquipSuit(suitId)) list.Add<HeroSuitProperty>().Init(*suit);
  }
}

void HeroInfoUI::Close() {
  SkillInfoUI::OnHideTip();
  UnitTip::Close();
}

}  // namespace vextor
