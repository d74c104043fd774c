#include "game/battle/StartRecord.h"

#include "engine/Text.h"
#include "framework/time/TimeDataTool.h"
#include "game/battle/BattleConst.h"
#include "game/battle/BattleDefinitions.h"
#include "game/equipment/EquipmentTables.h"
#include "game/friend/ServerFriendList.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/room/RoomEnums.h"
#include "game/sdk/SDKUtil.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "game/team/ServerTeamData.h"
#include "game/unit/Skills.h"
#include "game/unit/UnitLookUps.h"

namespace vextor {
namespace {

constexpr const char* fighterName = "TEST";  // the library wants one; nothing shows it
constexpr int enemyAiType = 3;
constexpr int mostHeroesWithoutBeast = 3;

const HeroMainTableData* RowOf(const BattleHeroInfo& fighter) { return Table<HeroDataSet>().GetHeroData(fighter.id); }

HeroAttrInit InitBattleHeroAttrFromServerData(const HeroAttr& attr) {
  const auto both = [](const auto& score) {
    return AttrDetail{.baseVal = static_cast<float>(*score->baseVal), .equipVal = static_cast<float>(*score->equipVal)};
  };
  return {.Attack = both(attr.Attack),
          .Defence = both(attr.Defence),
          .MaxHp = both(attr.MaxHp),
          .Speed = both(attr.Speed),
          .CriRate = both(attr.CriRate),
          .CriDamage = both(attr.CriDamage),
          .ExceptionRate = both(attr.ExceptionRate),
          .ExceptionResist = both(attr.ExceptionResist)};
}

/// What leaders, beasts and heroes have alike.
BattleHeroInfo OwnedFighter(const auto& unit) {
  BattleHeroInfo fighter = InitBattleHeroDetailFromTable(unit.config_id);
  fighter.ownerHeroGuid = *unit.guid;
  fighter.level = *unit.level;
  fighter.star = 0;
  fighter.attrInit = InitBattleHeroAttrFromServerData(*unit.attr);
  return fighter;
}

/// Only those that change a skill concern the battle.
void AddTalents(BattleHeroInfo& fighter, std::span<const int> talents) {
  for (const int id : talents) {
    const TalentTableData* talent = id > 0 ? Table<TalentDataSet>().GetTalentData(id) : nullptr;
    if (talent && talent->skillGroupId > 0) fighter.talents.push_back(id);
  }
}

void AddEnemyProperty(BattleHeroInfo& fighter, const EnemyPropertyData& property) {
  fighter.isBoss = property.enemyType > 0;
  fighter.level = property.level;
  fighter.star = property.star;
  fighter.attrInit = HeroAttrInit{.Attack = BaseValue(property.ATK),
                                  .Defence = BaseValue(property.DEF),
                                  .MaxHp = BaseValue(property.HP),
                                  .Speed = BaseValue(property.SPEED),
                                  .CriRate = BaseValue(property.CRIRATE),
                                  .CriDamage = BaseValue(property.CriDamage),
                                  .ExceptionRate = BaseValue(property.ExceptionRate),
                                  .ExceptionResist = BaseValue(property.ExceptionResist)};
  for (const int suit : {property.equipsuit_1, property.equipsuit_2, property.equipsuit_3}) {
    AddSuitSkills(fighter, suit);
  }
}

void Enlist(GameBattle_Init& record, int pos, BattleHeroInfo fighter) {
  fighter.pos = pos;
  fighter.name = fighterName;
  fighter.aiType = 0;
  fighter.owner = GetSelfGuid();
  record.heros.push_back(std::move(fighter));
}

void EnlistTeam(GameBattle_Init& record, const TeamInfo& team, const LevelInfoData& level) {
  const bool noBeast = level.nogodbeast > 0;
  int heroes = 0;
  for (int pos = 1; pos <= std::ssize(team.heroes); ++pos) {
    const int64_t guid = team.heroes[pos - 1];
    if (guid < 1 || (level.storyhero > 0 && pos == level.storyheroposition)) continue;
    if (pos == BattleConst::LEFT_LEADER_POS) {
      if (const auto leader = GetLeaderInfoByGuid(guid)) Enlist(record, pos, InitBattleLeaderInfoFromData(*leader));
    } else if (pos == BattleConst::LEFT_GODBEAST_POS) {
      const auto beast = GetGodBeastInfoByGuid(guid);
      if (beast && !noBeast) Enlist(record, pos, InitBattleGodBeastFromData(*beast));
    } else if (const auto hero = GetNormalHeroInfoByGuid(guid);
               hero && !(noBeast && heroes >= mostHeroesWithoutBeast)) {
      Enlist(record, pos, InitBattleNormalHeroFromData(*hero));
      ++heroes;
    }
  }
}

void EnlistAssist(GameBattle_Init& record, const TeamHeroData& help) {
  const FriendPtr lender = help.assistfriend.Has() ? Mirror<ServerFriendList>().GetFriend(help.assistfriend) : nullptr;
  if (!lender) return;
  lender->info.lastassist = *help.assisttime;
  const int pos = std::min(*help.assistheropos, BattleConst::MAX_HERO_NUM_INBATTLE) + 1;
  std::erase_if(record.heros, [pos](const BattleHeroInfo& own) { return own.pos == pos; });
  Enlist(record, pos, InitBattleNormalHeroFromData(*lender->info.assistHero));
  record.heros.back().isAssist = true;
}

Result<GameBattle_Init> LevelStartRecord(int levelId, RoomType type, const TeamInfo& team, const TeamHeroData& help) {
  const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(levelId);
  if (!level) return Fail("there is no level {0}", levelId);

  GameBattle_Init record{.battleType = type};
  EnlistTeam(record, team, *level);
  EnlistAssist(record, help);
  if (level->storyhero > 0) {
    Enlist(record, level->storyheroposition, InitBattleHeroFromData(level->storyhero, level->storyheroproperty));
  }
  InitBattleLevelData(record, *level);
  record.playedMovieHeros = GetCurrentHeroOyiReleaseList();
  return record;
}

}  // namespace

Result<GameBattle_Init> SceneStartRecord(const GameMessage_GCEnterSceneRET& reply) {
  return LevelStartRecord(reply.config_id, ROOMTYPE_NORMAL, *reply.team_info, *reply.teamherodata);
}

Result<GameBattle_Init> PlotStartRecord(int levelId) {
  const ServerTeamData& teams = Mirror<ServerTeamData>();
  const TeamInfo* team = teams.GetTeamInfoByTag(teams.curTeamTag);
  if (!team) return Fail("the player has no team");
  return LevelStartRecord(levelId, ROOMTYPE_PVEPLOT, *team, {});
}

GameBattle_InitSummoned GetInitSummonedMsg() {
  GameBattle_InitSummoned record;
  for (const int id : Table<HeroDataSet>().GetAllSummonedHeroId()) {
    record.defaultSummoned.push_back(InitBattleHeroFromData(id, 0));
  }
  return record;
}

BattleHeroInfo InitBattleLeaderInfoFromData(const LeaderInfo& leader) {
  BattleHeroInfo fighter = OwnedFighter(leader);
  fighter.fashionid = *leader.fashion_id;
  for (int slot = 0; slot < BattleConst::SKILL_SLOT; ++slot) {
    const int skill = slot < std::ssize(leader.skills) ? leader.skills[slot] : 0;
    AddSkillSlot(fighter, skill, skill == 0 ? SKILL_TYPE_AGGRESSIVE : GetSkillTypeById(skill));
  }
  InitHiddenPassiveSkill(fighter);
  AddTalents(fighter, leader.talents);
  return fighter;
}

BattleHeroInfo InitBattleGodBeastFromData(const GodBeastInfo& beast) {
  BattleHeroInfo fighter = OwnedFighter(beast);
  fighter.skills.resize(BattleConst::SKILL_SLOT);
  fighter.passiveSkills.resize(BattleConst::SKILL_SLOT);
  InitHiddenPassiveSkill(fighter);
  GetBattleGodbeastData(beast.config_id, fighter.beastInfo.Edit(), beast.select_core);
  return fighter;
}

BattleHeroInfo InitBattleNormalHeroFromData(const HeroInfo& hero) {
  constexpr int mostGrants = 99;  // of one suit's skill; the count is the server's word
  BattleHeroInfo fighter = OwnedFighter(hero);
  fighter.star = *hero.star_level;
  fighter.fashionid = *hero.fashion_id;
  AddRowSkills(fighter,
               [&](int slot, int) { return slot < std::ssize(hero.skill_levels) ? hero.skill_levels[slot] : 1; });
  InitHiddenPassiveSkill(fighter);

  const HeroMainTableData* row = RowOf(fighter);
  using Ids = std::span<const int>;
  AddTalents(fighter,
             row && row->beforechange >= 1 ? Ids(hero.accessory_talentid_awake) : Ids(hero.accessory_talentid));
  for (const suitAttr& suit : hero.suit_info) {
    if (suit.skillid < 1) continue;
    fighter.passiveSkills.insert(fighter.passiveSkills.end(), std::clamp(*suit.skillnum, 0, mostGrants), *suit.skillid);
  }
  return fighter;
}

BattleHeroInfo InitBattleHeroFromData(int heroId, int propertyId) {
  const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(heroId);
  if (!row) return {};

  BattleHeroInfo fighter = InitBattleHeroDetailFromTable(heroId);
  AddRowSkills(fighter, [](int, int) { return 1; });
  InitHiddenPassiveSkill(fighter);
  if (row->heroType == HERO_TYPE_ENEMY) {
    fighter.aiType = enemyAiType;
    fighter.owner = BattleConst::ENEMY_OWNER_GUID;
  }
  fighter.attrInit = HeroAttrInit{};
  if (const auto* property = Table<LevelDataSet>().GetEnemyProperty(propertyId)) AddEnemyProperty(fighter, *property);
  if (row->heroType == HERO_TYPE_GODBEAST) GetBattleGodbeastData(heroId, fighter.beastInfo.Edit(), 1);
  return fighter;
}

BattleHeroInfo InitBattleHeroDetailFromTable(int heroId) {
  BattleHeroInfo fighter{.id = heroId, .name = fighterName};
  if (const HeroMainTableData* row = RowOf(fighter)) {
    fighter.faction = row->faction;
    fighter.sex = row->sex;
    fighter.aiSkillPriority = row->aiskillpriority;
  }
  return fighter;
}

void AddSkillSlot(BattleHeroInfo& fighter, int skillId, int skillType) {
  if (skillType != SKILL_TYPE_AGGRESSIVE && skillType != SKILL_TYPE_PASSIVE) return;
  fighter.skills.push_back(skillType == SKILL_TYPE_AGGRESSIVE ? skillId : 0);
  fighter.passiveSkills.push_back(skillType == SKILL_TYPE_PASSIVE ? skillId : 0);
}

void AddRowSkills(BattleHeroInfo& fighter, const std::function<int(int slot, int group)>& levelOf) {
  const HeroMainTableData* row = RowOf(fighter);
  for (int slot = 0; slot < BattleConst::SKILL_SLOT; ++slot) {
    const int group = GetSkillGroupIdByIndex(row, slot);
    AddSkillSlot(fighter, GetSkillIdByGroupAndLevel(group, levelOf(slot, group)), GetSkillTypeByIndex(row, slot));
  }
}

void InitHiddenPassiveSkill(BattleHeroInfo& fighter) {
  if (const HeroMainTableData* row = RowOf(fighter)) AppendIds(fighter.passiveSkills, row->HiddenSkill);
}

void AddSuitSkills(BattleHeroInfo& fighter, int suitId) {
  if (const EquipSuitData* suit = suitId > 0 ? Table<EquipDataSet>().GetEquipSuit(suitId) : nullptr) {
    AppendIds(fighter.passiveSkills, std::array{suit->suit1_skillid, suit->suit2_skillid});
  }
}

void InitBattleLevelData(GameBattle_Init& record, const LevelInfoData& level) {
  InitBattleGroupData(record, level.battleGroup);
  if (level.sceneEvents > 0) record.weatherSkillInfo = GetWeatherSkillInfo(level.sceneEvents);
  record.configId = level.id;
  record.winType = level.wintype;
  record.winParams = {level.winparameter};
  AppendIds(record.scenePassiveSkills, level.battlepassive);
  record.isStatistics = level.whetherstatistics > 0;
}

void InitBattleGroupData(GameBattle_Init& record, int battleGroupId) {
  for (const LevelBattleData* wave : Table<LevelDataSet>().GetBattleGroup(battleGroupId)) {
    auto& fighters = record.enemyGroups.emplace_back().heros;
    int pos = BattleConst::RIGHT_LEADER_POS;
    for (const auto& [enemyId, propertyId] : wave->Enemies()) {
      if (enemyId > 0) fighters.emplace_back(InitBattleHeroFromData(enemyId, propertyId)).pos = pos;
      ++pos;
    }
  }
}

std::vector<int> GetCurrentHeroOyiReleaseList() {
  std::vector<int> seen;
  for (const auto& [hero, when] : Mirror<UserClientData>().updataHeroOyiReleaseRecord) {
    const auto id = ParseNumber<int>(hero);
    const int64_t time = ParseNumber<int64_t>(when).value_or(0);
    if (id && time != 0 && TimeDataTool::IsTodayTimeBySpan(time)) seen.push_back(*id);
  }
  return seen;
}

void AppendIds(std::vector<int32_t>& list, std::span<const int> ids) {
  std::ranges::copy_if(ids, std::back_inserter(list), [](int id) { return id > 0; });
}

}  // namespace vextor
