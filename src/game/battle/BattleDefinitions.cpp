#include "game/battle/BattleDefinitions.h"

#include "engine/Text.h"
#include "game/battle/BuffTables.h"
#include "game/battle/FighterRecords.h"
#include "game/battle/SkillTables.h"
#include "game/beast/BeastTables.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {
namespace {

using Texts = std::vector<std::string>;

/// Skills and talents have these columns alike.
Texts LogicParams(const auto& row) {
  return {row.AtkLogicParams_1, row.AtkLogicParams_2, row.AtkLogicParams_3,
          row.AtkLogicParams_4, row.AtkLogicParams_5, row.AtkLogicParams_6};
}

SkillInfo::EffectGroup Group(int army, int logic, const Texts& params,
                             std::initializer_list<std::string_view> effects) {
  SkillInfo::EffectGroup group{.selectArmy = army, .targetSelect = logic, .targetParams = params};
  for (const std::string_view text : effects) group.effectOpsList.push_back(ParseEffectLogic(text));
  return group;
}

std::vector<SkillInfo::EffectGroup> EffectGroups(const auto& row) {
  return {Group(row.selectArmy_1, row.selectLogic_1, row.selectParams_1,
                {row.effectOps_1_1, row.effectOps_1_2, row.effectOps_1_3}),
          Group(row.selectArmy_2, row.selectLogic_2, row.selectParams_2,
                {row.effectOps_2_1, row.effectOps_2_2, row.effectOps_2_3}),
          Group(row.selectArmy_3, row.selectLogic_3, row.selectParams_3,
                {row.effectOps_3_1, row.effectOps_3_2, row.effectOps_3_3})};
}

SkillInfo RecordOf(const SkillTableData& row) {
  return {.id = row.id,
          .skillType = row.skillType,
          .skillName = std::to_string(row.skillName),
          .coolDown = row.coolDown,
          .hpState = row.hpState,
          .gainSp = row.gainSp,
          .skillTime = row.skillTime,
          .extraTime = row.extraTime,
          .effectGroups = EffectGroups(row),
          .skillLogic = row.AtkLogic,
          .logicParams = LogicParams(row),
          .boomInfos = {{row.boomID_1, row.boomSkillID_1},
                        {row.boomID_2, row.boomSkillID_2},
                        {row.boomID_3, row.boomSkillID_3}},
          .initCoolDown = row.initialCooldown,
          .animTime = row.animTime,
          .skillCondition = row.skillcondition,
          .skillConditionParams = row.skillcondition_param,
          .aiSkillCondition = row.aiskillcondition,
          .aiSkillConditionParams = row.aiskillcondition_param,
          .aiSkillTarget = row.aiskilltarget,
          .aiSkillTargetParams = row.aiskilltarget_param,
          .aiSkillTarget_2 = row.aiskilltarget_2,
          .aiSkillTargetParams_2 = row.aiskilltarget_param_2,
          .aiSkillFocus = row.focus,
          .chooseLogic = row.chooseLogic};
}

SceneSkillInfo RecordOf(const SceneSkillTableData& row) {
  return {.id = row.id, .lastRound = row.lastRound, .roundSkill = row.roundSkill};
}

BuffInfo RecordOf(const BuffTableData& row) {
  return {.id = row.id,
          .buffName = std::to_string(row.buffName),
          .elementType = row.elementType,
          .buffLevel = row.buffLevel,
          .lifeTime = row.lifeTime,
          .endless = row.endless,
          .addOnDead = row.addOnDead,
          .canDispel = row.canDispel,
          .removeDead = row.removeDead,
          .curRoundDecLife = row.curRoundDecLife,
          .layerMax = row.layerMax,
          .maxEvolution = row.maxEvolution,
          .addtype = row.addtype,
          .buffMark = row.buffMark,
          .tags = row.tags,
          .addOps = ParseEffectLogic(row.addOps),
          .removeOps = ParseEffectLogic(row.removeOps),
          .tickOps_Start = ParseEffectLogic(row.tickOps_Start),
          .tickOps_End = ParseEffectLogic(row.tickOps_End),
          .levelUpOps = ParseEffectLogic(row.levelUpOps),
          .levelDownOps = ParseEffectLogic(row.levelDownOps),
          .fuseOps = ParseEffectLogic(row.fuseOps),
          .display = row.display,
          .Fusion = row.Fusion,
          .musthit = row.musthit,
          .dispelNotOps = row.dispelnotops,
          .removeOnStageEnd = row.removePveBattle};
}

BuffTagInfo RecordOf(const BuffTagTableData& row) { return {.id = row.id, .buffTag = row.tag}; }

BuffFusionInfo RecordOf(const BuffFusionTableData& row) {
  return {.id = row.id, .basebuffid = row.basebuffid, .addbuffid = row.addbuffid, .outputbuffid = row.outputbuffid};
}

GodBeastCoreInfo RecordOf(const GodbeastCoreTableData& row) { return {.id = row.id, .coreSkillId = row.coreSkillID}; }

PassiveSkillInfo RecordOf(const PassiveSkillTableData& row) {
  PassiveSkillInfo info{.id = row.id,
                        .name = row.remark,
                        .coolDown = row.coolDown,
                        .passiveSkillType = row.passiveskilltype,
                        .skillTime = row.skilltime,
                        .roundEffectCount = row.effectCount,
                        .mustAlive = row.mustAlive > 0,
                        .when = row.when,
                        .preconditions = {{row.preconditions_1, row.precondParams_1},
                                          {row.preconditions_2, row.precondParams_2},
                                          {row.preconditions_3, row.precondParams_3},
                                          {row.preconditions_4, row.precondParams_4},
                                          {row.preconditions_5, row.precondParams_5},
                                          {row.preconditions_6, row.precondParams_6}},
                        .effectLogics = {{row.effectLogic, row.effectParams},
                                         {row.effectLogic_2, row.effectParams_2},
                                         {row.effectLogic_3, row.effectParams_3}},
                        .initCoolDown = row.initialCooldown};
  std::erase_if(info.preconditions, [](const auto& entry) { return entry.precondition->empty(); });
  return info;
}

TalentInfo RecordOf(const TalentTableData& row) {
  return {.id = row.id,
          .skillGroupId = row.skillGroupId,
          .coolDown = row.coolDown,
          .gainSp = row.gainSp,
          .skillLogic = row.AtkLogic,
          .logicParams = LogicParams(row),
          .effectGroups = EffectGroups(row),
          .boomID = row.boomID_1,
          .boomSkillID = row.boomSkillID_1};
}

WeatherSkillInfo RecordOf(const WeatherTableData& row) { return GetWeatherSkillInfo(row.id); }

BattleItemInfo RecordOf(const SecretareaItemTableData& row) { return {.id = row.id, .skillId = row.secrectitemskill}; }

template <class Row>
auto Records(const std::vector<Row>& rows) {
  std::vector<decltype(RecordOf(rows.front()))> records;
  for (const Row& row : rows) records.push_back(RecordOf(row));
  return records;
}

}  // namespace

GameBattle_InitSkill GetInitSkillMsg() {
  return {.skillInfos = Records(Table<SkillDataSet>().skillList),
          .sceneSkillInfos = Records(Table<SceneSkillDataSet>().sceneSkillList),
          .buffInfos = Records(Table<BuffDataSet>().buffList),
          .buffFusions = Records(Table<BuffFusionDataSet>().BuffFusionList),
          .coreInfos = Records(Table<GodbeastCoreDataSet>().GodbeastCoreList),
          .passiveSkillInfos = Records(Table<PassiveSkillDataSet>().skillList),
          .talentInfos = Records(Table<TalentDataSet>().TalentList),
          .weatherSkillInfos = Records(Table<WeatherDataSet>().WeatherList),
          .itemInfos = Records(Table<SecretareaDataSet>().SecretareaItemList),
          .buffTags = Records(Table<BuffDataSet>().BuffTagList)};
}

EffectOpsList ParseEffectLogic(std::string_view effects) {
  if (ToLower(effects) == "revert") return {.isRevert = true};
  EffectOpsList list;
  for (const std::string_view piece : Split(effects, ';')) {
    const auto parts = Split(Trim(piece), ':');
    EffectOpInfo operation{.effectLogicName = ToLower(parts[0])};
    if (parts.size() > 1) {
      for (const std::string_view param : Split(parts[1], ',')) operation.effectLogicParams.emplace_back(param);
    }
    list.effectOps.push_back(std::move(operation));
  }
  return list;
}

WeatherSkillInfo GetWeatherSkillInfo(int weatherId) {
  const auto* row = Table<WeatherDataSet>().GetWeatherData(weatherId);
  if (!row) return {};
  return {.weatherId = weatherId,
          .skillId_1 = row->weatherSkillId_1,
          .skillId_2 = row->weatherSkillId_2,
          .weatherType = row->weathertype,
          .weatherChangeRound_1 = {row->weatherforecastdown, row->weatherforecastup},
          .weatherChangeRound_2 = {row->skillforecastdown, row->skillforecastup},
          .initialWeatherChangeRound = {row->initialforecastdown, row->initialforecastup}};
}

void GetBattleGodbeastData(int id, BattleGodBeastInfo& info, int selectCore) {
  const auto* row = Table<GodbeastDataSet>().GetBattleGodbeastData(id);
  if (!row) return;
  info.id = row->id;
  info.spMax = row->spmax;
  info.spInit = row->spinitial;
  info.spRecover.insert(info.spRecover.end(), row->sprecover.begin(), row->sprecover.end());
  if (row->godbeastCore.empty()) return;
  const int* chosen = RowAt(row->godbeastCore, int64_t{selectCore} - 1);
  info.godbeastCore = chosen ? *chosen : row->godbeastCore.front();
}

}  // namespace vextor
