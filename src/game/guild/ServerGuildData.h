// The player's guild: its members and applicants, what the player may do in it, and its duty.
#pragma once

#include <map>
#include <optional>

#include "engine/Signal.h"
#include "game/guild/GuildDutyData.h"
#include "game/guild/GuildRecords.h"

namespace vextor {

struct GuildPowerConfigDataTable;

/// Which of the guild's texts the player has asked to change.
enum class ESetGuildInfoType { None, Annocement, Declaration, GuildName };

enum GuildApproval : int32_t { GuildApproval_Refuse = 0, GuildApproval_Admit = 1, GuildApproval_RefuseAll = 2 };

/// Empty for a role that the table lacks.
std::string GuildRoleTitle(int role);

class ServerGuildData {
 public:
  /// It asks anew if the player's record names another guild after a lost connection.
  ServerGuildData();

  static constexpr int applicantRole = 0, removedRole = -1;

  /// With a guild it asks for the members and the duty; without one it drops the duty.
  void UpdateGuildInfo(std::optional<guildInfo> guild);

  void SetCurrentSetType(ESetGuildInfoType type) { mCurrentSetType = type; }
  void SetTypeRet();  ///< confirms that change to the player

  bool CanCheckIn() const { return myGuildInfo && myGuildInfo->checkin == 0; }
  void CheckInSuccess();

  void UpdateGuildHistory(const std::vector<guildHistory>& history) { myGuildHistory = history; }
  void AddGuildHistory(const guildHistory& event) { myGuildHistory.push_back(event); }

  // Members.

  /// Takes the server's list, in which members and applicants are mixed.
  void CheckOutMembers(const std::vector<guildmemberInfo>& players);

  /// Some who have joined or changed.
  void UpdateMembers(const std::vector<guildmemberInfo>& changed);

  /// The reply to the decision in `currentAgreeType`. After a failure the applicant is gone too.
  void UpdateApprove(int result, int64_t applicant);

  // These two tell the player what has happened.
  void SetMemberRole(int role, int64_t guid);
  const guildmemberInfo* BanRoleSpeakRet(int64_t until, int64_t guid);

  void SetMyRole(int role);

  /// The player; those online, by rank; the others, the last to have left first.
  void SortMemberList();

  int CountOnlineMember() const;
  std::map<int, int> GetMemeberCensus() const;  ///< how many hold each role

  /// For one who is not listed it asks for the members again, and answers the guid in digits.
  std::string GuidToName(int64_t guid) const;

  // The player's rights; none without a guild.
  const GuildPowerConfigDataTable* MyPowers() const;
  bool isMeLeader() const;
  bool HaveApplys() const;  ///< some are waiting, and the player may answer them
  bool isMeHaveRefreshPower() const;
  bool CheckBeLeader() const;  ///< the president has been away so long that the player may take over

  // The duty.

  /// Makes `guildDutyData` anew. What is null stays as it was; there is no duty before the guild's part has come.
  void UpdateGuildDutyInfo(const GuildSecretDutyInfo* shared, const GuildPersonalDutyInfo* personal);
  /// The same from a reply, which the pages then hear of.
  template <class Reply>
  void OnDutyInfo(const Reply& reply) {
    UpdateGuildDutyInfo(reply.secretdutyinfo.Has() ? &*reply.secretdutyinfo : nullptr,
                        reply.personaldutyinfo.Has() ? &*reply.personaldutyinfo : nullptr);
    AnnounceDuty();
  }
  void RefreshRewardState(GetGuildDutyRewardType type, int param) const;
  std::optional<GuildChatData> OnGuildStateNotify(const GameMessage_GCGuildDutyDataChangeNotifyRET& deed) const;
  void OnMissionStateNotify(const GuildPersonalMissionData& mission) const;
  bool haveDutyReward() const { return guildDutyData && guildDutyData->HaveReward(); }
  bool haveLastRewards() const { return guildDutyData && !guildDutyData->previousRewards.empty(); }

  /// Posts OnRefreshGuildData.
  void AnnounceDuty() const;

  std::optional<guildInfo> myGuildInfo;  ///< its numbers of members and applicants are those of the lists
  std::vector<guildmemberInfo> mMemberlist, mApplylist;
  std::vector<guildHistory> myGuildHistory;
  std::optional<GuildSecretDutyInfo> mCurrentSecretDutyInfo;  ///< the guild's part of the duty, as it came last
  std::shared_ptr<GuildDutyData> guildDutyData;

  // What the server has last answered.
  int currentAgreeType = GuildApproval_Refuse;
  ESetGuildInfoType mCurrentSetType = ESetGuildInfoType::None;

 private:
  void CountPeople();

  Subscription reconnections_;
};

}  // namespace vextor
