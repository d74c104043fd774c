// What heroes wear: kinds, cards, attributes, suits and the price of levels.
// A `propertytype` is an AttributesTypeEnum and an `addtype` an AttributesAddType.
#pragma once

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

/// A kind of equipment.
struct EquipMainData {
  int id = 0;
  std::string icon;
  int equiptype = 0;  ///< 1 armour, 2 accessory
  int equippart = 0;  ///< the slot
  int suitid = 0;
  int accessory_talentid = 0;
  int accessory_talentid_awake = 0;
  int accessory_unlockheroid = 0;
  TextId accessory_talentDes = 0;
  TextId accessory_heroname = 0;
};

/// A piece as an item.
struct EquipCardData {
  /// A missing EquipMainData is logged.
  IItem AsItem() const;

  int id = 0;
  int equipmainid = 0;  ///< its EquipMainData
  int star = 0;
  int pos = 0;
  int suitid = 0;
  int indexquality = 0;
  int level = 0;
  int quality = 0;
  int mainattrpool = 0;
  int affixattrpool = 0;
  int subattrbasepool = 0;
};

/// The value of a main attribute at one level.
struct EquipMainAttrData {
  int Key() const { return CombinedKey({{propertytype, 1000}, {addtype, 100}, {level}}); }
  void Complete();

  int id = 0;
  int propertytype = 0;
  int addtype = 0;
  int level = 0;
  int star1 = 0, star2 = 0, star3 = 0, star4 = 0, star5 = 0, star6 = 0;
  std::vector<int> starList;  ///< the six by star, after a 0
};

struct EquipAffixAttrData {
  int id = 0;
  int groupid = 0;
  int propertytype = 0;
  int addtype = 0;
  int value = 0;
  int weight = 0;
  TextId namedes = 0;
};

/// The bonus for wearing `num` pieces of a suit.
struct EquipSuitAttr {
  int num = 0;
  int propertytype = 0;
  int addtype = 0;
  int value = 0;
  int skillid = 0;
  TextId skilldes = 0;
  TextId skilldes_le = 0;  ///< the short text
};

struct EquipSuitData {
  void Complete();

  int id = 0;
  TextId suittypedes = 0;
  TextId suitnamedes = 0;
  std::string suiticon;
  std::vector<int> access;  ///< ways to obtain it
  int suittype = 0;
  int suitnum1 = 0, suit1propertytype = 0, suit1addtype = 0, suit1_value = 0, suit1_skillid = 0;
  TextId suit1_skill_des = 0;
  TextId suit1_skill_des_short = 0;  ///< serves both bonuses
  int suitnum2 = 0, suit2propertytype = 0, suit2addtype = 0, suit2_value = 0, suit2_skillid = 0;
  TextId suit2_skill_des = 0;
  std::vector<EquipSuitAttr> attrList;  ///< those of the two bonuses that need any pieces
};

struct EquipLevelUpCostData {
  int Key() const { return CombinedKey({{equiptype, 100000}, {equippart, 10000}, {star, 100}, {level}}); }

  int id = 0;
  int star = 0;
  int level = 0;
  int equiptype = 0;
  int equippart = 0;
  int costid = 0;  ///< paid for the next level
  int costnum = 0;
  int sellid = 0;  ///< what selling yields
  int sellnum = 0;
  int dischargecostid = 0;  ///< paid for taking the piece off
  int dischargecostnum = 0;
  int rate = 0;
  int exp = 0;  ///< what the piece yields as material
};

/// The experience needed to rise from a level, by star.
struct EquipLevelUpConfigData {
  int id = 0;  ///< the level
  int star1 = 0, star2 = 0, star3 = 0, star4 = 0, star5 = 0, star6 = 0;
};

// The server draws new equipment by these four: values with their weights, and the row of the next table to draw from.

struct EquipSuitRandomData {
  int id = 0;
  int suit1 = 0, ratio1 = 0, posrandom1 = 0;
  int suit2 = 0, ratio2 = 0, posrandom2 = 0;
  int suit3 = 0, ratio3 = 0, posrandom3 = 0;
  int suit4 = 0, ratio4 = 0, posrandom4 = 0;
  int suit5 = 0, ratio5 = 0, posrandom5 = 0;
  int suit6 = 0, ratio6 = 0, posrandom6 = 0;
  int suit7 = 0, ratio7 = 0, posrandom7 = 0;
  int suit8 = 0, ratio8 = 0, posrandom8 = 0;
  int suit9 = 0, ratio9 = 0, posrandom9 = 0;
  int suit10 = 0, ratio10 = 0, posrandom10 = 0;
  int suit11 = 0, ratio11 = 0, posrandom11 = 0;
  int suit12 = 0, ratio12 = 0, posrandom12 = 0;
  int suit13 = 0, ratio13 = 0, posrandom13 = 0;
  int suit14 = 0, ratio14 = 0, posrandom14 = 0;
  int suit15 = 0, ratio15 = 0, posrandom15 = 0;
  int suit16 = 0, ratio16 = 0, posrandom16 = 0;
  int suit17 = 0, ratio17 = 0, posrandom17 = 0;
  int suit18 = 0, ratio18 = 0, posrandom18 = 0;
  int suit19 = 0, ratio19 = 0, posrandom19 = 0;
  int suit20 = 0, ratio20 = 0, posrandom20 = 0;
  int suit21 = 0, ratio21 = 0, posrandom21 = 0;
  int suit22 = 0, ratio22 = 0, posrandom22 = 0;
  int suit23 = 0, ratio23 = 0, posrandom23 = 0;
  int suit24 = 0, ratio24 = 0, posrandom24 = 0;
  int suit25 = 0, ratio25 = 0, posrandom25 = 0;
  int suit26 = 0, ratio26 = 0, posrandom26 = 0;
  int suit27 = 0, ratio27 = 0, posrandom27 = 0;
  int suit28 = 0, ratio28 = 0, posrandom28 = 0;
  int suit29 = 0, ratio29 = 0, posrandom29 = 0;
  int suit30 = 0, ratio30 = 0, posrandom30 = 0;
};

struct EquipPosRandomData {
  int id = 0;
  int pos1 = 0, ratio1 = 0, starrandom1 = 0;
  int pos2 = 0, ratio2 = 0, starrandom2 = 0;
  int pos3 = 0, ratio3 = 0, starrandom3 = 0;
  int pos4 = 0, ratio4 = 0, starrandom4 = 0;
  int pos5 = 0, ratio5 = 0, starrandom5 = 0;
  int pos6 = 0, ratio6 = 0, starrandom6 = 0;
  int pos7 = 0, ratio7 = 0, starrandom7 = 0;
  int pos8 = 0, ratio8 = 0, starrandom8 = 0;
  int pos9 = 0, ratio9 = 0, starrandom9 = 0;
  int pos10 = 0, ratio10 = 0, starrandom10 = 0;
};

struct EquipStarRandomData {
  int id = 0;
  int star1 = 0, ratio1 = 0, qualityrandom1 = 0;
  int star2 = 0, ratio2 = 0, qualityrandom2 = 0;
  int star3 = 0, ratio3 = 0, qualityrandom3 = 0;
  int star4 = 0, ratio4 = 0, qualityrandom4 = 0;
  int star5 = 0, ratio5 = 0, qualityrandom5 = 0;
  int star6 = 0, ratio6 = 0, qualityrandom6 = 0;
};

struct EquipQualityRandomData {
  int id = 0;
  int quality1 = 0, ratio1 = 0;
  int quality2 = 0, ratio2 = 0;
  int quality3 = 0, ratio3 = 0;
  int quality4 = 0, ratio4 = 0;
  int quality5 = 0, ratio5 = 0;
  int quality6 = 0, ratio6 = 0;
  int quality7 = 0, ratio7 = 0;
  int quality8 = 0, ratio8 = 0;
  int quality9 = 0, ratio9 = 0;
  int quality10 = 0, ratio10 = 0;
};

struct EquipDataSet {
  static constexpr TableName table{"EquipData", "equipDataSet"};

  const EquipMainData* GetEquipMain(int id) const { return equipMainList.Find(id); }
  const EquipCardData* GetEquipCard(int id) const { return equipCardList.Find(id); }
  const EquipAffixAttrData* GetEquipAffix(int id) const { return equipAffixAttrList.Find(id); }
  const EquipSuitData* GetEquipSuit(int id) const { return equipSuitList.Find(id); }

  /// The value of a main attribute; 0 when the table has none.
  int GetEquipAttrLevelUp(int propertytype, int addtype, int level, int star) const;

  const EquipLevelUpCostData* GetLevelUpCost(int equipType, int equipPart, int star, int level) const;
  const EquipLevelUpCostData* GetLevelUpCostById(int id) const { return firstCostById.Find(id); }

  /// The experience needed to rise from a level; -1 beyond the table, which is where the levels end.
  int GetLevelUpCostByLvStar(int level, int star) const;

  void OnLoadFinished();

  KeyedRows<EquipMainData> equipMainList;
  KeyedRows<EquipCardData> equipCardList;
  KeyedRows<EquipMainAttrData, &EquipMainAttrData::Key> equipMainAttrList;
  KeyedRows<EquipAffixAttrData> equipAffixAttrList;
  KeyedRows<EquipSuitData> equipSuitList;
  KeyedRows<EquipLevelUpCostData, &EquipLevelUpCostData::Key> equipLevelUpCostList;
  KeyedRows<EquipLevelUpConfigData> equipLevelUpConfigList;
  std::vector<EquipPosRandomData> equipPosRandomList;
  std::vector<EquipQualityRandomData> equipQualityRandomList;
  std::vector<EquipStarRandomData> equipStarRandomList;
  std::vector<EquipSuitRandomData> equipSuitRandomList;

  RowIndex<EquipLevelUpCostData> firstCostById;
};

}  // namespace vextor
