/*
 * Completes the equipment tables after loading and answers look-ups in them. The Complete methods
 * turn numbered columns into lists, on which GetEquipAttrLevelUp and the readers of suit bonuses
 * rely. Look-ups by several values build a probe row and use its Key(), so that they match the key
 * under which the rows are stored.
 */
#include "game/equipment/EquipmentTables.h"

#include "engine/LogSystem.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

IItem EquipCardData::AsItem() const {
  const auto* kind = Table<EquipDataSet>().GetEquipMain(equipmainid);
  if (kind)
    return {.itemId = id, .icon = kind->icon, .des = kind->accessory_talentDes, .quality = quality, .isEquip = true};
  // A card whose kind is missing still becomes an item, with its id and quality but without icon
  // or description.
  LogSystem::Error("{0} equip not exit", equipmainid);
  return {.itemId = id, .quality = quality, .isEquip = true};
}

void EquipMainAttrData::Complete() {
  // The leading 0 lets a star serve directly as the index: star 3 reads starList[3], which is
  // star3. A list that is already filled is kept.
  if (starList.empty()) starList = {0, star1, star2, star3, star4, star5, star6};
}

void EquipSuitData::Complete() {
  if (!attrList.empty()) return;
  attrList = {
      {suitnum1, suit1propertytype, suit1addtype, suit1_value, suit1_skillid, suit1_skill_des, suit1_skill_des_short},
      {suitnum2, suit2propertytype, suit2addtype, suit2_value, suit2_skillid, suit2_skill_des, suit1_skill_des_short}};
  // A bonus that needs 0 pieces is an unused column group, so attrList may hold two, one or no
  // entries.
  std::erase_if(attrList, [](const EquipSuitAttr& bonus) { return bonus.num == 0; });
}

int EquipDataSet::GetEquipAttrLevelUp(int propertytype, int addtype, int level, int star) const {
  const auto* row =
      equipMainAttrList.Find(EquipMainAttrData{.propertytype = propertytype, .addtype = addtype, .level = level}.Key());
  // A missing row and a star outside the list both end as 0, as does star 0 through the leading
  // entry.
  const int* value = row ? RowAt(row->starList, star) : nullptr;
  return value ? *value : 0;
}

const EquipLevelUpCostData* EquipDataSet::GetLevelUpCost(int equipType, int equipPart, int star, int level) const {
  return equipLevelUpCostList.Find(
      EquipLevelUpCostData{.star = star, .level = level, .equiptype = equipType, .equippart = equipPart}.Key());
}

int EquipDataSet::GetLevelUpCostByLvStar(int level, int star) const {
  const auto* row = equipLevelUpConfigList.Find(level);
  if (!row) return -1;
  const int byStar[] = {row->star1, row->star2, row->star3, row->star4, row->star5, row->star6};
  // Stars count from 1 and the array from 0, so star 4 reads byStar[3]. Stars outside 1 to 6 give
  // -1, like a missing level.
  return star >= 1 && star <= std::ssize(byStar) ? byStar[star - 1] : -1;
}

void EquipDataSet::OnLoadFinished() {
  // The list itself is keyed by type, part, star and level, so GetLevelUpCostById needs this
  // second index; of rows sharing an id the first is kept.
  firstCostById.EnterAll(equipLevelUpCostList, &EquipLevelUpCostData::id, Duplicates::FirstWins);
}

// Stands before the instantiation below, since a specialization must be declared before its first
// use.
template <>
constexpr LookUps lookUpsOf<EquipDataSet> =
    Offer<&EquipDataSet::GetEquipMain, &EquipDataSet::GetEquipCard, &EquipDataSet::GetEquipAffix,
          &EquipDataSet::GetEquipSuit, &EquipDataSet::GetEquipAttrLevelUp, &EquipDataSet::GetLevelUpCost,
          &EquipDataSet::GetLevelUpCostById, &EquipDataSet::GetLevelUpCostByLvStar>;
template struct TableLoader<EquipDataSet>;

}  // namespace vextor
