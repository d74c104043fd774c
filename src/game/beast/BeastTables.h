// Guardian beasts, their cores and their equipment. A beast's looks and skills are in HeroDataSet under the same id.
#pragma once

#include <utility>

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

struct GodbeastTableData {
  int id = 0;
  TextId energytext = 0;
  std::vector<int> godbeastCore;   ///< the cores to choose from
  std::vector<int> godbeastEquip;  ///< its equipment slots
  float zoom = 0;
  std::vector<int> drawingOffset;
  int overturn = 0;
  int levelMax = 0;
  int whetherOpen = 0;
  std::string unlockprompt;
  int spmax = 0;      ///< energy
  int spinitial = 0;  ///< at the start of a battle
  TextId sptext = 0;
  std::vector<int> showSkillID;
  std::vector<int> sprecover;
};

/// An equipment slot.
struct GodbeastEquipmentData {
  int id = 0;
  TextId godbeastEquipName = 0;
  TextId godbeastEquipDes = 0;
  std::string icon;
  int LocationX = 0;  ///< in the beast's window
  int LocationY = 0;
  std::vector<int> Property;
};

/// A material, and how it is made from a lesser one.
struct GodbeastMaterialData {
  int id = 0;
  int type = 0;
  int title = 0;
  TextId materialName = 0;
  TextId materialDes = 0;
  std::string icon;
  int compMaterial = 0;  ///< what is used up
  int compMaterialNum = 0;
  int targetMaterial = 0;  ///< what results
  int targetMaterialNum = 0;
  int payNum = 0;
  int des = 0;
};

/// An equipment slot at one level.
struct GodbeastExpData {
  /// The materials that it names, then the gold.
  std::vector<materialInfo> CollectNeedMaterial() const;

  int id = 0;
  int equipID = 0;
  int Level = 0;
  int goldNum = 0;  ///< with the materials, to rise from this level
  int upMaterial_1 = 0, upMaterialNum_1 = 0;
  int upMaterial_2 = 0, upMaterialNum_2 = 0;
  int upMaterial_3 = 0, upMaterialNum_3 = 0;
  int upMaterial_4 = 0, upMaterialNum_4 = 0;
  int addCoreLv = 0;
  int HP = 0;
  int ATK = 0;
  int SPEED = 0;
  int DEF = 0;
  int CRIRATE = 0;
  int criDamage = 0;
  int exceptionRate = 0;
  int exceptionResist = 0;
};

/// A beast as an item, and how it begins.
struct GodbeastCardData {
  IItem AsItem() const;

  int id = 0;
  int godbeastID = 0;
  TextId des = 0;
  int colorQuality = 0;
  std::vector<int> access;
  int bornLv = 0;
  int bornLvCore_1 = 0, bornLvCore_2 = 0, bornLvCore_3 = 0;
  int bornLvEquip_1 = 0, bornLvEquip_2 = 0, bornLvEquip_3 = 0;
};

struct GodbeastExpConfigData {
  int id = 0;  ///< the beast's level
  int expNum = 0;
};

struct GodbeastDataSet {
  static constexpr TableName table{"GodbeastData", "godBeastDataSet"};

  static constexpr int MAX_LEVEL = 1000;  ///< which no slot reaches
  static int EquipExpIndex(int equipId, int level) { return CombinedKey({{equipId, MAX_LEVEL}, {level}}); }

  const GodbeastTableData* GetBattleGodbeastData(int id) const { return godbeastList.Find(id); }
  const GodbeastEquipmentData* GetGodbeastEquipmentData(int id) const { return GodbeastEquipmentList.Find(id); }
  const GodbeastMaterialData* GetGodbeastMaterialData(int id) const { return GodbeastMaterialList.Find(id); }
  const GodbeastCardData* GetGodbeastCardData(int id) const { return GodbeastCardList.Find(id); }
  const GodbeastExpData* GetGodbeastExpData(int64_t id) const {
    return std::in_range<int>(id) ? GodbeastExpList.Find(static_cast<int>(id)) : nullptr;
  }
  const GodbeastExpData* GetGodbeastExpData(int equipId, int level) const {
    return bySlotAndLevel.Find(EquipExpIndex(equipId, level));
  }
  const GodbeastExpConfigData* GetGodbeastExpConfigData(int level) const { return GodbeastExpConfigList.Find(level); }

  void OnLoadFinished();

  KeyedRows<GodbeastTableData> godbeastList;
  KeyedRows<GodbeastEquipmentData> GodbeastEquipmentList;
  KeyedRows<GodbeastMaterialData> GodbeastMaterialList;
  KeyedRows<GodbeastExpData> GodbeastExpList;
  KeyedRows<GodbeastCardData> GodbeastCardList;
  KeyedRows<GodbeastExpConfigData> GodbeastExpConfigList;

  RowIndex<GodbeastExpData> bySlotAndLevel;
};

struct GodbeastCoreTableData {
  int id = 0;
  TextId godbeastCoreName = 0;
  TextId godbeastCoreDes = 0;
  std::string icon;
  int unLockLv = 0;
  int maxLv = 0;
  int coreSkillID = 0;
};

struct GodbeastCoreDataSet {
  static constexpr TableName table{"GodbeastCoreData", "godBeastCoreDataSet"};

  const GodbeastCoreTableData* GetGodbeastCoreData(int id) const { return GodbeastCoreList.Find(id); }

  KeyedRows<GodbeastCoreTableData> GodbeastCoreList;
};

}  // namespace vextor
