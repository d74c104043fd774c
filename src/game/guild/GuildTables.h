// Guilds: their constants, roles, icons, activities and welfare, and the duties of their members.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct GuildConstanDataTable {
  int id = 0;
  std::string name;
  std::string value;
};

/// A role and its rights. A right over others is 0, or the lowest id of the roles that it reaches.
struct GuildPowerConfigDataTable {
  /// 0 for a level that guilds do not have.
  int GetRoleNum(int guildLevel) const;

  int id = 0;
  std::string title;                                     ///< the text itself
  int num1 = 0, num2 = 0, num3 = 0, num4 = 0, num5 = 0;  ///< how many may hold it, by the guild's level
  int appoint = 0;                                       ///< over others
  int banword = 0;                                       ///< over others: muting
  int allowin = 0;                                       ///< 1: may answer applications
  int demand = 0;                                        ///< 1: may edit the conditions of joining
  int kickout = 0;                                       ///< over others
  int an = 0;                                            ///< 1: may edit the announcement
  int purpose = 0;                                       ///< 1: may edit the declaration
  int rank = 0;
  int display = 0;  ///< 1: the title is shown in the guild's chat
  int auto_ = 0;    ///< "auto": may claim the presidency after so many hours of the president's absence
  int mail = 0;
  int dutyrefresh = 0;  ///< not 0: may draw the duties anew
};

struct GuildIconDataTable {
  int id = 0;
  std::string picID;
  int sort = 0;
  int obtain = 0;
  TextId name = 0;
  TextId description = 0;
};

struct GuildActivityDataTable {
  int id = 0;
  TextId name = 0;
  int type = 0;
  TextId des = 0;
  int guildlevel = 0;
  int offShelf = 0;  ///< 1: shown as locked
};

struct GuildWelfareViewDataTable {
  int id = 0;  ///< the constant "GuildCheckInSort" names the daily check-in
  TextId name = 0;
  int sort = 0;
  std::string pic;
  TextId description = 0;
  int button = 0;
  int clause = 0;
};

struct GuildActiveChestDataTable {
  int id = 0;
  int activepoint = 0;
  int rewardid = 0;
};

struct GuildRankRewardDataTable {
  int id = 0;
  int minrank = 0;
  int maxrank = 0;
  int mailid = 0;
};

struct GuildRewardDataTable {
  int id = 0;
  int paymoney = 0;
  std::vector<int> rewardid;
  int mailid = 0;
};

struct GuildWarTimeDataTable {
  int id = 0;
  std::vector<int> weekopentime;
  std::string dailyopentime;
  std::string dailyclosetime;
  int opentype = 0;
};

struct GuildDataSet {
  static constexpr TableName table{"GuildData", "guildDataSet"};

  const GuildConstanDataTable* GetGuildConstTable(std::string_view name) const { return GuildConstanList.Find(name); }

  /// -1 without a row, 0 when the value is no integer.
  int GetGuildConstInt(std::string_view name) const;
  std::string GetGuildConstStr(std::string_view name) const {
    return ValueOf(GetGuildConstTable(name), &GuildConstanDataTable::value);
  }

  const GuildPowerConfigDataTable* GetGuildPowerConfigDataTable(int role) const {
    return GuildPowerConfigList.Find(role);
  }
  const GuildActivityDataTable* GetGuildActivityData(int id) const { return GuildActivityList.Find(id); }

  std::vector<GuildActiveChestDataTable> GuildActiveChestList;
  KeyedRows<GuildConstanDataTable, &GuildConstanDataTable::name> GuildConstanList;
  std::vector<GuildRankRewardDataTable> GuildRankRewardList;
  std::vector<GuildRewardDataTable> GuildRewardList;
  std::vector<GuildWarTimeDataTable> GuildWarTimeList;
  KeyedRows<GuildPowerConfigDataTable> GuildPowerConfigList;
  KeyedRows<GuildIconDataTable> GuildIconList;
  std::vector<GuildWelfareViewDataTable> GuildWelfareViewList;
  KeyedRows<GuildActivityDataTable> GuildActivityList;
};

/// A class of personal duties.
struct GuildDutyMainDataTable {
  int id = 0;  ///< a duty's `classify`
  std::vector<int> DutyPic;
  std::vector<int> intro;
  TextId unlocktip = 0;  ///< shown while the clue is hidden
  int count = 0;         ///< the progress that unlocks a duty
  int unlockReward = 0;  ///< a DropBoxTableData
};

struct PersonalDutyDataTable {
  int id = 0;
  int lowerlimit = 0;
  int upperlimit = 0;
  int classify = 0;
  int missionID = 0;
};

struct SecretDutyDataTable {
  int id = 0;
  int lowerlimit = 0;
  int upperlimit = 0;
  int unlockNum = 0;
  TextId dutyDes = 0;
  int rewarditem = 0;
};

struct SecretDutyClueDataTable {
  int id = 0;
  int lowerlimit = 0;
  int upperlimit = 0;
  int block = 0;
  int missionLogic = 0;
  std::vector<int> logicparams;
  std::vector<int> dynamicParams;
  TextId clueDes = 0;
  int keyword = 0;
};

struct GuildDutyDataSet {
  static constexpr TableName table{"GuildDutyData", "guildDutyDataSet"};

  const GuildDutyMainDataTable* GetGuildDutyMainData(int id) const { return GuildDutyMainList.Find(id); }
  const PersonalDutyDataTable* GetPersonalDutyData(int id) const { return PersonalDutyList.Find(id); }
  const SecretDutyDataTable* GetSecretDutyData(int id) const { return SecretDutyList.Find(id); }
  const SecretDutyClueDataTable* GetSecretDutyClueData(int id) const { return SecretDutyClueList.Find(id); }

  KeyedRows<GuildDutyMainDataTable> GuildDutyMainList;
  KeyedRows<PersonalDutyDataTable> PersonalDutyList;
  KeyedRows<SecretDutyDataTable> SecretDutyList;
  KeyedRows<SecretDutyClueDataTable> SecretDutyClueList;
};

}  // namespace vextor
