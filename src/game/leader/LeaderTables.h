// The player's own character and its artifact (fabao). Its looks and skills are in HeroDataSet under the same id.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// One form of the leader.
struct LeaderMainTableData {
  int id = 0;
  int unlockscene = 0;
  int unlocklevel = 0;
  std::string unlockprompt;
  int maxskill = 0;
  int fabaoid = 0;
  TextId fabaoname = 0;
  std::string fabaospine;  ///< the artifact's figure
  std::string fabaopic;
  int fabaomaxlevel = 0;
  int fabaotalentnum = 0;
  int defaultskillid = 0;
  int defaultskillid2 = 0, defaultskillid3 = 0;
  int whetherOpen = 0;
  std::string talentpic;
};

struct LeaderExpTableData {
  int id = 0;  ///< the level
  int exp = 0;
};

/// Base attributes at one level.
struct LeaderPropertyTableData {
  int id = 0;
  int roleid = 0;
  int level = 0;
  int hp = 0;
  int atk = 0;
  int speed = 0;
  int def = 0;
  int crirate = 0;
  int cridamage = 0;
  int exceptionrate = 0;
  int exceptionresist = 0;
};

/// What the artifact adds at one level.
struct LeaderFabaoProperty {
  int id = 0;  ///< artifact * 10000 + level
  int fabaoid = 0;
  int level = 0;
  int exp = 0;
  int hp = 0;
  int atk = 0;
  int speed = 0;
  int def = 0;
  int crirate = 0;
  int cridamage = 0;
  int exceptionrate = 0;
  int exceptionresist = 0;
};

/// What a sacrificed hero yields to the artifact.
struct LeaderFabaoSacrifice {
  int id = 0;
  int star = 0;
  int quality = 0;
  int exppoint = 0;
  int skillpoint = 0;
};

/// Attribute points: for each attribute the gain of a point, the most points, and a text.
struct LeaderPropertyAdjust {
  int id = 0;
  int propertyopenlevel = 0;
  int levelupstatepoint = 0;
  int hpplus = 0;
  int maxhppoint = 0;
  TextId hp_des = 0;
  int atkplus = 0;
  int maxatkpoint = 0;
  TextId atk_des = 0;
  int speedup = 0;
  int maxspeedup = 0;
  TextId speedup_des = 0;
  int speeddown = 0;
  TextId speeddown_des = 0;
  int speeddownadd = 0;
  int maxspeeddown = 0;
  int defplus = 0;
  int maxdefpoint = 0;
  TextId def_des = 0;
  int crirateplus = 0;
  int maxcriratepoint = 0;
  TextId crirate_des = 0;
  int cridamageplus = 0;
  int maxcridamagepoint = 0;
  TextId cridamage_des = 0;
};

/// A node of the artifact's tree of talents.
struct LeaderFabaoTalent {
  int id = 0;
  TextId talentname_des = 0;
  TextId talentdes = 0;
  std::string talenticon;
  int leaderid = 0;
  int talent_group_id = 0;
  int isstart = 0;
  int basecost = 0;
  int maxpoint = 0;
  int link1 = 0, link2 = 0, link3 = 0, link4 = 0, link5 = 0, link6 = 0;  ///< the nodes joined to it
  int unlocklv = 0;
  int isstrength = 0;
};

/// The price of an upgrade after `minitime` to `maxtime` earlier ones, both ends included.
struct LeaderFabaoTalentCost {
  int id = 0;
  int minitime = 0;
  int maxtime = 0;
  int cost = 0;
};

struct LeaderSkillUnlock {
  int id = 0;
  int leaderid = 0;
  int skillid = 0;
  int skilltype = 0;
  int unlocklevel = 0;
  int unlocktalentgroupid = 0;
  std::vector<int> enhancedtalent;
};

struct LeaderMainDataSet {
  static constexpr TableName table{"LeaderMainData", "leaderMainDataSet"};

  const LeaderMainTableData* GetLeaderMainData(int id) const { return LeaderMainList.Find(id); }
  const LeaderExpTableData* GetLeaderExpData(int level) const { return LeaderExpList.Find(level); }
  const LeaderFabaoProperty* GetLeaderFabaoPropertyData(int id) const { return LeaderFabaoPropertyList.Find(id); }
  const LeaderPropertyAdjust* GetLeaderPropertyAdjustTableData(int id) const {
    return LeaderPropertyAdjustList.Find(id);
  }
  int GetLeaderMaxLevel() const { return LeaderExpList.size(); }
  const LeaderFabaoSacrifice* GetFaBaoSacrificeByStartAndQuality(int star, int quality) const {
    return FirstRow(LeaderFabaoSacrificeList,
                    [=](const auto& row) { return row.star == star && row.quality == quality; });
  }
  const LeaderFabaoProperty* GetLeaderFabaoTableByIdAndLv(int fabaoId, int level) const {
    return GetLeaderFabaoPropertyData(CombinedKey({{fabaoId, 10000}, {level}}));
  }

  // The tree of talents.
  const LeaderFabaoTalent* GetLeaderFabaoTableById(int id) const { return LeaderFabaoTalentList.Find(id); }
  std::vector<const LeaderFabaoTalent*> GetLeaderFaBaoListDataById(int leaderId) const {
    return RowsWhere(LeaderFabaoTalentList, [=](const auto& row) { return row.leaderid == leaderId; });
  }

  // The skills that a leader can learn.
  const LeaderSkillUnlock* GetLeaderSkillUnlockBySkillId(int skillId) const {
    return FirstRow(LeaderSkillUnlockList, [=](const auto& row) { return row.skillid == skillId; });
  }
  std::vector<const LeaderSkillUnlock*> GetLeaderSkillUnlockListById(int leaderId) const {
    return RowsWhere(LeaderSkillUnlockList, [=](const auto& row) { return row.leaderid == leaderId; });
  }
  std::vector<int> GetLeaderAllSkillListById(int leaderId) const;

  KeyedRows<LeaderMainTableData> LeaderMainList;
  KeyedRows<LeaderExpTableData> LeaderExpList;
  KeyedRows<LeaderPropertyTableData> LeaderPropertyList;
  KeyedRows<LeaderFabaoProperty> LeaderFabaoPropertyList;
  KeyedRows<LeaderFabaoSacrifice> LeaderFabaoSacrificeList;
  KeyedRows<LeaderPropertyAdjust> LeaderPropertyAdjustList;
  KeyedRows<LeaderFabaoTalent, &LeaderFabaoTalent::id, Duplicates::FirstWins> LeaderFabaoTalentList;
  std::vector<LeaderFabaoTalentCost> LeaderFabaoTalentCostList;
  std::vector<LeaderSkillUnlock> LeaderSkillUnlockList;
};

}  // namespace vextor
