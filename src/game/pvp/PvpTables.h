// Live matches: their values, tiers and robots.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct PVPConstanTableData {
  int id = 0;
  std::string name;
  std::string value;
  int style = 0;
};

/// A tier.
struct PVPIntegralRuleTableData {
  int id = 0;
  int level = 0;
  std::string level_icon;
  int levelnum = 0;
  TextId level_name = 0;
  int upgrade_star = 0;
  int win_add_star = 0;
  int continuous_winning_award = 0;
  int continuous_winning_add_star = 0;
  int lose_reduce_star = 0;
  int pvpcoin_upper_limit = 0;  ///< the most coins that can be earned
  int pvpcoin_drop = 0;
  int losepvpcoindrop = 0;
  int reset_level = 0;
  int reset_award_email = 0;
  int weak_arard_email = 0;  ///< the weekly reward
  std::vector<int> battle_sence;
  int beginnercarerobot = 0;
  int protecttimerobot = 0;
};

/// The candidates for each place in a robot's team.
struct PVPRobotMainTableData {
  int id = 0;
  std::vector<int> name;
  std::vector<int> icon;
  std::vector<int> leaderid;
  std::vector<int> godbeastid;
  std::vector<int> hero1id, equipid1id;
  std::vector<int> hero2id, equipid2id;
  std::vector<int> hero3id, equipid3id;
  std::vector<int> hero4id, equipid4id;
};

struct RobotPropertyTableData {
  int id = 0;
  int lv = 0;
  std::vector<int> daninterval;
  int showlv = 0;
  int heroproperty = 0;
  int godbeastproperty = 0;
  int heroproperty_1 = 0, heroproperty_2 = 0, heroproperty_3 = 0, heroproperty_4 = 0;
};

struct PVPDataSet {
  static constexpr TableName table{"PVPData", "pvpDataSet"};

  const PVPConstanTableData* GetPVPConstanData(int id) const { return PVPConstanList.Find(id); }
  const PVPIntegralRuleTableData* GetPVPIntegralRuleData(int id) const { return PVPIntegralRuleList.Find(id); }
  const PVPRobotMainTableData* GetPVPRobotMainTableData(int id) const { return PVPRobotMainList.Find(id); }
  const RobotPropertyTableData* GetRobotPropertyData(int id) const { return RobotPropertyList.Find(id); }

  KeyedRows<PVPConstanTableData> PVPConstanList;
  KeyedRows<PVPIntegralRuleTableData> PVPIntegralRuleList;
  KeyedRows<PVPRobotMainTableData> PVPRobotMainList;
  KeyedRows<RobotPropertyTableData> RobotPropertyList;
};

/// The name of a tier of the duels; nothing if the table lacks it.
std::optional<std::string> PvpTierName(int tier);

}  // namespace vextor
