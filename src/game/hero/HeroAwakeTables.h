// How heroes awaken, and how several are combined into another.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct HeroAwakeDataTable {
  int id = 0;  ///< the unit's `awakechange`
  int addskin = 0;
  int newskill = 0;
  int isskillup = 0;
  int beforeawakeskill = 0;
  int awakeskill = 0;
  int part1 = 0, part2 = 0, part3 = 0, part4 = 0, part5 = 0, part6 = 0;
  int awakematerial_1 = 0, awakematerialnum_1 = 0;
  int awakematerial_2 = 0, awakematerialnum_2 = 0;
  int awakematerial_3 = 0, awakematerialnum_3 = 0;
  int awakematerial_4 = 0, awakematerialnum_4 = 0;
  int awakeproperty = 0;
  std::vector<int> partList;  ///< a HeroAwakeContentDataTable for each step
};

/// A material, and how it is made from a lesser one.
struct HeroAwakeMaterialDataTable {
  int id = 0;
  int type = 0;
  TextId materialname = 0;
  int compmaterial = 0;  ///< what is used up
  int compmaterialNum = 0;
  int targetmaterial = 0;  ///< what results
  int targetmaterialnum = 0;
  int paynum = 0;
  int groupid = 0;
  int itemid = 0;
};

/// One step of an awakening: its bonus and its price.
struct HeroAwakeContentDataTable {
  int id = 0;
  int heroid = 0;
  int part = 0;
  int type = 0;
  int propertytype = 0;
  int addtype = 0;
  int value = 0;
  int gold = 0;
  int awakematerial_1 = 0, awakematerialnum_1 = 0;
  int awakematerial_2 = 0, awakematerialnum_2 = 0;
  int awakematerial_3 = 0, awakematerialnum_3 = 0;
  int awakematerial_4 = 0, awakematerialnum_4 = 0;
};

struct HeroAwakeDataSet {
  static constexpr TableName table{"HeroAwakeDatas", "heroAwakeDataSet"};

  const HeroAwakeDataTable* GetHeroAwakeData(int id) const { return heroAwakeList.Find(id); }
  const HeroAwakeContentDataTable* GetHeroAwakeContentData(int id) const { return heroAwakeContentList.Find(id); }
  const HeroAwakeMaterialDataTable* GetHeroAwakeMaterialByID(int id) const { return heroAwakeMaterialList.Find(id); }
  const HeroAwakeMaterialDataTable* GetHeroAwakeMaterialSynthesisData(int itemId) const {
    return firstMaterialByItem.Find(itemId);
  }

  void OnLoadFinished() {
    firstMaterialByItem.EnterAll(heroAwakeMaterialList, &HeroAwakeMaterialDataTable::itemid, Duplicates::FirstWins);
  }

  KeyedRows<HeroAwakeDataTable> heroAwakeList;
  KeyedRows<HeroAwakeMaterialDataTable, &HeroAwakeMaterialDataTable::id, Duplicates::FirstWins> heroAwakeMaterialList;
  KeyedRows<HeroAwakeContentDataTable> heroAwakeContentList;

  RowIndex<HeroAwakeMaterialDataTable> firstMaterialByItem;
};

/// A recipe of up to four heroes; `ua_id` is the id of a material's other form.
struct HeroCombineTableData {
  int id = 0;
  int istopcombine = 0;
  int combinegroup = 0;
  int targethero_id = 0;
  int targethero_star = 0;
  int targethero_level = 0;
  int targethero_skill_1 = 0, targethero_skill_2 = 0, targethero_skill_3 = 0, targethero_skill_4 = 0;
  int currencyid = 0;
  int currencynum = 0;
  int requirednum = 0;
  int materialhero1_id = 0, materialhero1_ua_id = 0, materialhero1_star = 0, materialhero1_level = 0;
  int materialhero2_id = 0, materialhero2_ua_id = 0, materialhero2_star = 0, materialhero2_level = 0;
  int materialhero3_id = 0, materialhero3_ua_id = 0, materialhero3_star = 0, materialhero3_level = 0;
  int materialhero4_id = 0, materialhero4_ua_id = 0, materialhero4_star = 0, materialhero4_level = 0;
};

struct HeroCombineDataSet {
  static constexpr TableName table{"HeroCombineData", "heroCombineDataSet"};

  const HeroCombineTableData* GetHeroCombineData(int id) const { return HeroCombineList.Find(id); }

  KeyedRows<HeroCombineTableData> HeroCombineList;
};

}  // namespace vextor
