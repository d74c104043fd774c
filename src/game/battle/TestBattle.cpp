#include "game/battle/TestBattle.h"

#include <boost/json/value.hpp>

#include "engine/Json.h"
#include "engine/Text.h"
#include "game/battle/BattleConst.h"
#include "game/battle/BattleDefinitions.h"
#include "game/battle/StartRecord.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/room/RoomEnums.h"
#include "game/sdk/SDKUtil.h"
#include "game/story/LevelTables.h"
#include "game/unit/Skills.h"

namespace vextor {
namespace {

constexpr int testLevel = 60, testStar = 6;

/// The authors write attributes as numbers or as texts.
void TextsToNumbers(JsonValue& fighter) {
  if (!fighter.is_object()) return;
  for (auto& member : fighter.get_object()) {
    const auto* text = member.value().if_string();
    if (const auto number = text ? ParseNumber<double>(*text) : std::nullopt) member.value() = *number;
  }
}

void AddTestSkills(BattleHeroInfo& fighter, const TestBattle::Fighter& entry, bool ofFirstLevel) {
  for (const int skill : entry.Skill) {
    if (skill > 0) AddSkillSlot(fighter, skill, GetSkillTypeById(skill));
  }
  if (!entry.Skill.empty()) return;
  AddRowSkills(fighter, [=](int, int group) {
    const auto* catalogue = ofFirstLevel ? nullptr : Table<SkillDataSet>().GetSkillCatalogTableData(group);
    return catalogue ? catalogue->maxLevel : 1;
  });
}

BattleHeroInfo TestFighter(const TestBattle& battle, const TestBattle::Fighter& entry, const HeroMainTableData& row,
                           int pos) {
  BattleHeroInfo fighter = InitBattleHeroDetailFromTable(row.id);
  fighter.pos = pos;
  fighter.level = testLevel;
  fighter.star = testStar;
  fighter.fashionid = entry.FashionId > 0 ? entry.FashionId : row.fashionId;
  fighter.aiType = battle.TeamAI ? (*battle.TeamAI)[pos > BattleConst::LEFT_HERO_POS_4] : 0;
  fighter.owner = fighter.aiType > 0 ? BattleConst::ENEMY_OWNER_GUID : GetSelfGuid();
  fighter.attrInit = HeroAttrInit{.Attack = BaseValue(entry.Attack),
                                  .Defence = BaseValue(entry.Defence),
                                  .MaxHp = BaseValue(entry.MaxHp),
                                  .Speed = BaseValue(entry.Speed),
                                  .CriRate = BaseValue(entry.CriRate),
                                  .CriDamage = BaseValue(entry.CriDamage),
                                  .ExceptionRate = BaseValue(entry.ExceptionRate),
                                  .ExceptionResist = BaseValue(entry.ExceptionResist)};
  if (row.heroType == HERO_TYPE_GODBEAST) GetBattleGodbeastData(row.id, fighter.beastInfo.Edit(), 1);

  AddTestSkills(fighter, entry, battle.SkillMax);
  InitHiddenPassiveSkill(fighter);
  AppendIds(fighter.talents, entry.Talents);
  for (const int suit : entry.EquipSuit) AddSuitSkills(fighter, suit);
  AppendIds(fighter.passiveSkills, entry.ExtraPassiveSkill);
  return fighter;
}

}  // namespace

Result<TestBattle> TestBattle::Read(std::string_view json) {
  auto root = ParseJson(json);
  if (!root) return root.error();
  auto* members = root->if_object();
  auto* fighters = members ? members->if_contains("Hero") : nullptr;
  if (!fighters || !fighters->is_object()) return Fail("it has no fighters");

  for (auto& fighter : fighters->get_object()) TextsToNumbers(fighter.value());
  if (auto* flag = members->if_contains("SkillMax")) *flag = true;
  TestBattle battle;
  if (const JsonFaults faults = ReadJsonValue(*root, battle); !faults.empty()) return Fail("{0}", faults[0].Text());
  return battle;
}

Result<GameBattle_Init> TestBattle::StartRecord() const {
  GameBattle_Init record{.battleType = ROOMTYPE_TEST, .configId = LevelDataId};
  if (InitSP) record.initSp = {(*InitSP)[0], (*InitSP)[1]};

  const bool hasWaves = LevelDataId > 0 || BattleGroup > 0;
  for (int pos = 1; pos <= BattleConst::MAX_HERO_NUM_INBATTLE / (hasWaves ? 2 : 1); ++pos) {
    const auto entry = Hero.find(Format("M{0}", pos));
    if (entry == Hero.end() || entry->second.heroid < 1) continue;
    const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(entry->second.heroid);
    if (!row) return Fail("there is no hero {0}", entry->second.heroid);
    record.heros.push_back(TestFighter(*this, entry->second, *row, pos));
  }

  if (WeatherSkill) {
    record.weatherSkillInfo = WeatherSkillInfo{.weatherId = WeatherSkill->weatherId,
                                               .skillId_1 = WeatherSkill->skill_1,
                                               .skillId_2 = WeatherSkill->skill_2,
                                               .weatherType = WeatherSkill->weatherType,
                                               .weatherChangeRound_1 = WeatherSkill->weatherChangeRound_1,
                                               .weatherChangeRound_2 = WeatherSkill->weatherChangeRound_2};
  }
  if (LevelDataId > 0) {
    const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(LevelDataId);
    if (!level) return Fail("there is no level {0}", LevelDataId);
    InitBattleLevelData(record, *level);
  } else if (BattleGroup > 0) {
    InitBattleGroupData(record, BattleGroup);
  }
  return record;
}

}  // namespace vextor
