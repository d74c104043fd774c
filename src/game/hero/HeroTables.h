// Every fighting unit, be it hero, leader, beast or enemy; the heroes' attributes, cards, pieces, levels and stars.
#pragma once

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

/// One form of a unit.
struct HeroMainTableData {
  int id = 0;       ///< the `config_id` of a hero's record
  int idgroup = 0;  ///< shared by the forms of one unit
  int storyidgroup = 0;
  int awakechange = 0;      ///< the awakened form and its HeroAwakeDataTable; below 1: there is none
  int beforechange = 0;     ///< not 0: this is an awakened form, of that unit
  int heroType = 0;         ///< a HeroTypeEnum
  int specialHerotype = 0;  ///< 3 and 4 yield the special experience as material
  int hugeunit = 0;
  int isSummon = 0;
  TextId name = 0;
  std::vector<int> tag;
  TextId intro = 0;
  int sex = 0;
  int race = 0;
  int faction = 0;
  int colorQuality = 0;
  int issp = 0;
  int bodyType = 0;
  std::string animID;
  std::string picID;
  std::string Icon;
  std::string bigicon;
  std::vector<std::string> voice;
  std::string prefabName;  ///< the figure
  int fashionId = 0;       ///< the skin that it shows
  float bodyScale = 0;
  int bodyHeight = 0;
  int HPbarOffsetX = 0;
  int HPbarOffsetY = 0;
  int pointoffsetx = 0;
  int pointoffsety = 0;
  float drawingScale = 0;
  std::vector<int> drawingOffset;
  int Skill_1 = 0, SkillType_1 = 0;  ///< a skill group, and its kind
  int Skill_2 = 0, SkillType_2 = 0;
  int Skill_3 = 0, SkillType_3 = 0;
  int Skill_4 = 0, SkillType_4 = 0;
  std::vector<int> HiddenSkill;      ///< passive
  std::vector<int> aiskillpriority;  ///< for automatic play
  int issummoned = 0;                ///< above 0: a summoned unit
  int isremovebody = 0;
  int portrait = 0;
};

/// The base attributes of a unit at one star and level.
struct HeroPropertyTableData {
  void Complete();

  int id = 0;  ///< unit * 10000 + star * 1000 + level
  int roleID = 0;
  int Star = 0;
  int Level = 0;
  int HP = 0;
  int ATK = 0;
  int SPEED = 0;
  int DEF = 0;
  int CRIRATE = 0;
  int criDamage = 0;
  int exceptionRate = 0;
  int exceptionResist = 0;
  std::vector<int> attrList;  ///< the eight by AttributesTypeEnum, after a 0
};

/// A hero as an item, and how it begins.
struct HeroCardTableData {
  IItem AsItem() const;

  int id = 0;
  int heroID = 0;
  int bornStar = 0;
  int bornLv = 0;
  int bornLvSkill_1 = 0, bornLvSkill_2 = 0, bornLvSkill_3 = 0, bornLvSkill_4 = 0;
};

struct HeroPieceTableData {
  int id = 0;  ///< the piece's item id
  int stackNum = 0;
  int needNum = 0;  ///< so many make the card
  int heroCardID = 0;
};

struct HeroExpTableData {
  int id = 0;  ///< star * 1000 + level
  int starLevel = 0;
  int Level = 0;
  int exp = 0;                     ///< to the next level
  int MaterialExp = 0;             ///< what the hero yields as material
  int specialMaterialExp = 0;      ///< in its place for `specialHerotype` 3
  int specialMaterialExpplus = 0;  ///< and for 4
};

struct HeroStarTableData {
  int id = 0;               ///< the star
  int lvLimit = 0;          ///< the highest level
  int strengthenSpend = 0;  ///< gold for each material hero of this star
  int volvedSpend = 0;
};

/// The grade of an attribute's value.
struct HeroPropertyClassTableData {
  int id = 0;
  int propertyType = 0;
  int grade = 0;
  int lowerLimit = 0;
  int upperLimit = 0;
};

struct HeroDataSet {
  static constexpr TableName table{"HeroData", "heroDataSet"};

  static int PropertyKey(int heroId, int star, int level) {
    return CombinedKey({{heroId, 10000}, {star, 1000}, {level}});
  }

  const HeroMainTableData* GetHeroData(int id) const { return heroMainlist.Find(id); }
  const HeroMainTableData* GetHeroDataByGroupId(int groupId) const { return firstByGroup.Find(groupId); }
  const HeroPropertyTableData* GetHeroPropertyData(int id) const { return heroPropertylist.Find(id); }
  const HeroPropertyTableData* GetHeroPropertyData(int heroId, int star, int level) const {
    return GetHeroPropertyData(PropertyKey(heroId, star, level));
  }
  const HeroCardTableData* GetHeroCardData(int id) const { return heroCardlist.Find(id); }
  const HeroCardTableData* GetHeroCardDataByHeroId(int id) const { return firstCardByHero.Find(id); }
  const HeroPieceTableData* GetHeroPieceData(int id) const { return heroPiecelist.Find(id); }
  const HeroStarTableData* GetHeroStarData(int star) const { return heroStarlist.Find(star); }
  const HeroExpTableData* GetHeroExpTableData(int id) const { return heroExplist.Find(id); }
  const HeroExpTableData* GetHeroExpData(int star, int level) const {
    return GetHeroExpTableData(CombinedKey({{star, 1000}, {level}}));
  }
  std::vector<int> GetAllSummonedHeroId() const;

  /// 99 for a star without a row.
  int GetLimitLevelByStar(int star) const;

  // Of the hero that pieces combine into: 0 and empty where a row on the way is missing.
  int GetHeroCardInitLvByPieceId(int pieceId) const;  ///< the stars that it is born with
  std::string GetHeroNameLvByPieceId(int pieceId) const;

  /// The best that a hero can reach of the attribute at a place of the list that windows show, counted from 1.
  int GetProperValueById(int heroId, int place) const;

  void OnLoadFinished();

  KeyedRows<HeroMainTableData> heroMainlist;
  KeyedRows<HeroPropertyTableData> heroPropertylist;
  KeyedRows<HeroCardTableData> heroCardlist;
  KeyedRows<HeroPieceTableData> heroPiecelist;
  KeyedRows<HeroExpTableData> heroExplist;
  KeyedRows<HeroStarTableData> heroStarlist;
  KeyedRows<HeroPropertyClassTableData> heroPropertyClasslist;

  RowIndex<HeroMainTableData> firstByGroup;
  RowIndex<HeroCardTableData> firstCardByHero;
};

}  // namespace vextor
