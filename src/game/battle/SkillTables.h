// Active, passive and scene skills, and talents. The client shows them and hands them to the battle library, which
// alone knows what their codes and effects mean; see BattleDefinitions.h.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// What buttons and tips need to know of an active or a passive skill. The texts point into the tables.
struct ISkill {
  int id = 0;
  TextId name = 0;
  std::string_view icon;
  TextId des = 0;
  int gainSp = 0;
  int coolDown = 0;
  bool isPassiveSkill = false;
  TextId skillPop = 0;
  int skillGroup = 0;
  int skillType = 0;
  std::string_view actionName;
};

/// A skill has three groups of effects, each with its own targets; `effectOps` read "name:a,b;name:c".
struct SkillTableData {
  ISkill AsSkill() const {
    return {id, skillName, iconName, skillDes, gainSp, coolDown, false, skillPop, skillGroups, skillType, actionName};
  }

  int id = 0;  ///< group * 100 + level
  int skillType = 0;
  TextId skillName = 0;
  std::vector<int> skillclassification;
  int skillcondition = 0;  ///< for using it
  std::vector<std::string> skillcondition_param;
  int aiskillcondition = 0;  ///< for using it in automatic play
  std::vector<std::string> aiskillcondition_param;
  int aiskilltarget = 0;  ///< the first rule for choosing a target in automatic play
  std::vector<std::string> aiskilltarget_param;
  int aiskilltarget_2 = 0;
  std::vector<std::string> aiskilltarget_param_2;
  int focus = 0;
  int skillGroups = 0;
  TextId skillDes = 0;
  TextId battlefieldSkillDes = 0;  ///< the description within a battle
  TextId skillPop = 0;             ///< shown over the fighter, when above 0
  std::string charName;
  std::string animName;
  std::string actionName;
  std::string iconName;
  int initialCooldown = 0;
  int coolDown = 0;
  int hpState = 0;
  int gainSp = 0;
  int chooseLogic = 0;  ///< whom the player may pick: 1 an enemy, 2 an ally ... 0 nobody
  int animTargetPoint = 0;
  int selectArmy_1 = 0, selectLogic_1 = 0;
  std::vector<std::string> selectParams_1;
  std::string effectOps_1_1, effectOps_1_2, effectOps_1_3;
  int selectArmy_2 = 0, selectLogic_2 = 0;
  std::vector<std::string> selectParams_2;
  std::string AtkLogic;
  std::string AtkLogicParams_1, AtkLogicParams_2, AtkLogicParams_3, AtkLogicParams_4, AtkLogicParams_5;
  std::string AtkLogicParams_6;
  std::string effectOps_2_1, effectOps_2_2, effectOps_2_3;
  int selectArmy_3 = 0, selectLogic_3 = 0;
  std::vector<std::string> selectParams_3;
  std::string effectOps_3_1, effectOps_3_2, effectOps_3_3;
  int skillTime = 0;
  int extraTime = 0;
  int animTime = 0;
  int boomID_1 = 0, boomSkillID_1 = 0;  ///< a skill that follows
  int boomID_2 = 0, boomSkillID_2 = 0;
  int boomID_3 = 0, boomSkillID_3 = 0;
};

struct SkillCatalogTableData {
  int id = 0;  ///< a skill group
  int maxLevel = 0;
  int tag1 = 0, showtype1 = 0;
  int tag2 = 0, showtype2 = 0;
};

struct SkillDataSet {
  static constexpr TableName table{"SkillData", "skillDataSet"};

  const SkillTableData* GetSkillData(int id) const { return skillList.Find(id); }
  const SkillCatalogTableData* GetSkillCatalogTableData(int id) const { return skillCatalogList.Find(id); }

  KeyedRows<SkillTableData> skillList;
  KeyedRows<SkillCatalogTableData> skillCatalogList;
};

struct PassiveSkillTableData {
  ISkill AsSkill() const {
    return {id, skillName, iconName, skillDes, 0, coolDown, true, skillPop, 0, passiveskilltype, actionname};
  }

  int id = 0;
  std::string remark;  ///< its name in the battle library
  std::string iconName;
  TextId skillName = 0;
  std::vector<int> skillclassification;
  TextId skillDes = 0;
  TextId battlefieldSkillDes = 0;
  TextId skillPop = 0;
  int coolDown = 0;
  std::string when;  ///< its trigger
  std::string effectLogic;
  std::vector<std::string> effectParams;
  std::string effectLogic_2;
  std::vector<std::string> effectParams_2;
  std::string effectLogic_3;
  std::vector<std::string> effectParams_3;
  std::string preconditions_1;
  std::vector<std::string> precondParams_1;
  std::string preconditions_2;
  std::vector<std::string> precondParams_2;
  std::string preconditions_3;
  std::vector<std::string> precondParams_3;
  std::string preconditions_4;
  std::vector<std::string> precondParams_4;
  std::string preconditions_5;
  std::vector<std::string> precondParams_5;
  std::string preconditions_6;
  std::vector<std::string> precondParams_6;
  int effectCount = 0;  ///< in a round
  int mustAlive = 0;
  int upgradeskillvalue = 0;
  int passiveskilltype = 0;
  std::string actionname;
  int skilltime = 0;
  int initialCooldown = 0;
};

struct PassiveSkillDataSet {
  static constexpr TableName table{"PassiveSkillData", "passiveSkillDataSet"};

  const PassiveSkillTableData* GetSkillData(int id) const { return skillList.Find(id); }

  KeyedRows<PassiveSkillTableData> skillList;
};

struct SceneSkillTableData {
  int id = 0;
  std::string sceneEffect;
  int lastRound = 0;
  int roundSkill = 0;
};

struct SceneSkillDataSet {
  static constexpr TableName table{"SceneSkillData", "sceneSkillDataSet"};

  const SceneSkillTableData* GetSceneSkillData(int id) const { return sceneSkillList.Find(id); }

  KeyedRows<SceneSkillTableData> sceneSkillList;
};

/// A talent of a leader or a hero, with effects as a skill has them.
struct TalentTableData {
  int id = 0;
  int talent_group_id = 0;
  int talenttype = 0;
  TextId talentname_des = 0;
  TextId talent_des = 0;
  TextId talentskill_des = 0;
  int skillGroupId = 0;
  int level = 0;
  int coolDown = 0;
  int gainSp = 0;
  int selectArmy_1 = 0, selectLogic_1 = 0;
  std::vector<std::string> selectParams_1;
  std::string effectOps_1_1, effectOps_1_2, effectOps_1_3;
  int selectArmy_2 = 0, selectLogic_2 = 0;
  std::vector<std::string> selectParams_2;
  std::string AtkLogic;
  std::string AtkLogicParams_1, AtkLogicParams_2, AtkLogicParams_3, AtkLogicParams_4, AtkLogicParams_5;
  std::string AtkLogicParams_6;
  std::string effectOps_2_1, effectOps_2_2, effectOps_2_3;
  int selectArmy_3 = 0, selectLogic_3 = 0;
  std::vector<std::string> selectParams_3;
  std::string effectOps_3_1, effectOps_3_2, effectOps_3_3;
  int boomID_1 = 0, boomSkillID_1 = 0;
  int propertytype = 0;
  int addtype = 0;
  int propertyvalue = 0;
};

struct TalentDataSet {
  static constexpr TableName table{"TalentData", "talentDataSet"};

  const TalentTableData* GetTalentData(int id) const { return TalentList.Find(id); }

  /// The first of a group, and all of several groups, one group after the other.
  const TalentTableData* GetAllSkillTalentById(int group) const {
    return FirstRow(TalentList, [=](const auto& row) { return row.talent_group_id == group; });
  }
  std::vector<const TalentTableData*> GetAllSkillTalentGroupByGropList(const std::vector<int>& groups) const;

  KeyedRows<TalentTableData> TalentList;
};

}  // namespace vextor
