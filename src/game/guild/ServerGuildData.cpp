#include "game/guild/ServerGuildData.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEvents.h"
#include "game/common/ShownLine.h"
#include "game/guild/GuildPeople.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

int PresidentRole() { return Table<GuildDataSet>().GetGuildConstInt("PresidentID"); }
bool IsOnline(const guildmemberInfo& member) { return member.last_logout_time == 0; }

void Confirm(std::string_view key, const auto&... args) {
  Windows().ShowPopWarning(LocalizedDataTool::GetStringWithFormat(key, args...));
}

void ConfirmRole(const guildmemberInfo& member) {
  const bool self = Mirror().IsSelf(member.guid);
  if (member.role == ServerGuildData::removedRole) {
    Confirm("GUILD_KICK_SUCCESS", ShownLine(*member.name));
  } else if (member.role == PresidentRole()) {
    Confirm(self ? "GUILD_BECOME_PRESIDENT_SUCCESS" : "GUILD_GIVE_PRESIDENT_SUCCESS");
  } else if (self) {
    Confirm("GUILD_BEING_APPOINT", GuildRoleTitle(member.role));
  } else {
    Confirm("GUILD_APPOINT_SUCCESS", ShownLine(*member.name), GuildRoleTitle(member.role));
  }
}

}  // namespace

std::string GuildRoleTitle(int role) {
  return ValueOf(Table<GuildDataSet>().GetGuildPowerConfigDataTable(role), &GuildPowerConfigDataTable::title);
}

ServerGuildData::ServerGuildData()
    : reconnections_(RegisterEvent(OnReconnected, [] {
        const auto& guild = Mirror<ServerGuildData>().myGuildInfo;
        if (Mirror<ServerPlayerData>().guildid() != (guild ? *guild->guid : 0)) SendMsgAskGuildInfo();
      })) {}

void ServerGuildData::UpdateGuildInfo(std::optional<guildInfo> guild) {
  if (!guild || (myGuildInfo && myGuildInfo->guid != guild->guid)) {
    mCurrentSecretDutyInfo.reset();
    guildDutyData.reset();
  }
  myGuildInfo = std::move(guild);
  if (!myGuildInfo) {
    mMemberlist.clear();
    mApplylist.clear();
    return AnnounceDuty();
  }
  SendMsgAskGuildMemberList();
  SendRequireGuildDutyInfo();
}

void ServerGuildData::SetTypeRet() {
  switch (std::exchange(mCurrentSetType, ESetGuildInfoType::None)) {
    case ESetGuildInfoType::Annocement: return Confirm("GUILD_CHANGE_NOTICE");
    case ESetGuildInfoType::Declaration: return Confirm("GUILD_CHANGE_DECLARATION");
    case ESetGuildInfoType::GuildName: return Confirm("GUILD_CHANGE_NAME");
    case ESetGuildInfoType::None: break;
  }
}

void ServerGuildData::CheckInSuccess() {
  if (myGuildInfo) myGuildInfo->checkin = 1;
}

// Members

void ServerGuildData::CheckOutMembers(const std::vector<guildmemberInfo>& players) {
  mMemberlist.clear();
  mApplylist.clear();
  for (const guildmemberInfo& player : players)
    (player.role == applicantRole ? mApplylist : mMemberlist).push_back(player);
  CountPeople();
  SortMemberList();
}

void ServerGuildData::UpdateMembers(const std::vector<guildmemberInfo>& changed) {
  MergeMembers(mMemberlist, changed);
  // Another officer may have admitted them.
  for (const guildmemberInfo& member : changed)
    std::erase_if(mApplylist, [&](const guildmemberInfo& applicant) { return applicant.guid == member.guid; });
  CountPeople();
}

void ServerGuildData::CountPeople() {
  if (!myGuildInfo) return;
  myGuildInfo->member = static_cast<int>(mMemberlist.size());
  myGuildInfo->applicants = static_cast<int>(mApplylist.size());
}

void ServerGuildData::UpdateApprove(int result, int64_t applicant) {
  const bool oneOnly = currentAgreeType == GuildApproval_Refuse || currentAgreeType == GuildApproval_Admit;
  const auto decided = std::ranges::find(mApplylist, applicant, &guildmemberInfo::guid);
  if (result == 0 && !oneOnly) {
    mApplylist.clear();
  } else if (decided != mApplylist.end()) {
    if (result == 0 && currentAgreeType == GuildApproval_Admit) {
      mMemberlist.emplace_back(*decided).role = Table<GuildDataSet>().GetGuildConstInt("MemberID");
    }
    mApplylist.erase(decided);
  }
  CountPeople();
  SortMemberList();
}

void ServerGuildData::SetMemberRole(int role, int64_t guid) {
  const auto member = std::ranges::find(mMemberlist, guid, &guildmemberInfo::guid);
  if (member == mMemberlist.end()) return;
  member->role = role;
  if (role == PresidentRole() && myGuildInfo) NameLeader(*myGuildInfo, *member);
  ConfirmRole(*member);
  if (role != removedRole) return SortMemberList();
  mMemberlist.erase(member);
  CountPeople();
}

const guildmemberInfo* ServerGuildData::BanRoleSpeakRet(int64_t until, int64_t guid) {
  const auto found = std::ranges::find(mMemberlist, guid, &guildmemberInfo::guid);
  guildmemberInfo* member = found == mMemberlist.end() ? nullptr : &*found;
  if (member) member->unBanSpeakTime = until;
  Confirm(until != 0 ? "GUILD_FORBIDDEN_SUCCESS" : "GUILD_REMOVE_FORBIDDEN", member ? ShownLine(*member->name) : "");
  return member;
}

void ServerGuildData::SetMyRole(int role) {
  if (myGuildInfo) myGuildInfo->role = role;
}

void ServerGuildData::SortMemberList() {
  std::ranges::sort(mMemberlist, {}, [](const guildmemberInfo& member) {
    const int64_t rank = IsOnline(member) ? *member.role : ~*member.last_logout_time;
    return std::tuple(!Mirror().IsSelf(member.guid), !IsOnline(member), rank, *member.guid);
  });
}

int ServerGuildData::CountOnlineMember() const {
  return static_cast<int>(std::ranges::count_if(mMemberlist, IsOnline));
}

std::map<int, int> ServerGuildData::GetMemeberCensus() const {
  std::map<int, int> census;
  for (const guildmemberInfo& member : mMemberlist) ++census[member.role];
  return census;
}

std::string ServerGuildData::GuidToName(int64_t guid) const {
  const auto member = std::ranges::find(mMemberlist, guid, &guildmemberInfo::guid);
  if (member != mMemberlist.end()) return member->name;
  SendMsgAskGuildMemberList();
  return std::to_string(guid);
}

// Rights

const GuildPowerConfigDataTable* ServerGuildData::MyPowers() const {
  return myGuildInfo ? Table<GuildDataSet>().GetGuildPowerConfigDataTable(myGuildInfo->role) : nullptr;
}

bool ServerGuildData::isMeLeader() const { return myGuildInfo && myGuildInfo->role == PresidentRole(); }

bool ServerGuildData::HaveApplys() const {
  return ValueOf(MyPowers(), &GuildPowerConfigDataTable::allowin) == 1 && myGuildInfo->applicants != 0;
}

bool ServerGuildData::isMeHaveRefreshPower() const {
  return ValueOf(MyPowers(), &GuildPowerConfigDataTable::dutyrefresh) != 0;
}

bool ServerGuildData::CheckBeLeader() const {
  const auto* powers = MyPowers();
  const auto president = std::ranges::find(mMemberlist, PresidentRole(), &guildmemberInfo::role);
  if (!powers || isMeLeader() || president == mMemberlist.end() || IsOnline(*president)) return false;
  return president->last_logout_time <
         TimeDataTool::GetCurrentTimeAsLong() - powers->auto_ * TimeDataTool::OneHourSeconds;
}

// The duty

void ServerGuildData::UpdateGuildDutyInfo(const GuildSecretDutyInfo* shared, const GuildPersonalDutyInfo* personal) {
  if (!myGuildInfo) return LogSystem::Error("No Guild Info when update Guild Duty!!");
  if (!shared && !guildDutyData) return;
  guildDutyData = std::make_shared<GuildDutyData>(guildDutyData ? *guildDutyData : GuildDutyData());
  if (shared) guildDutyData->Take(myGuildInfo->guid, mCurrentSecretDutyInfo.emplace(*shared));
  if (personal) guildDutyData->Take(*personal);
}

void ServerGuildData::RefreshRewardState(GetGuildDutyRewardType type, int param) const {
  if (guildDutyData) guildDutyData->MarkClaimed(type, param);
}

std::optional<GuildChatData> ServerGuildData::OnGuildStateNotify(
    const GameMessage_GCGuildDutyDataChangeNotifyRET& deed) const {
  return guildDutyData ? guildDutyData->Take(deed) : std::nullopt;
}

void ServerGuildData::OnMissionStateNotify(const GuildPersonalMissionData& mission) const {
  if (guildDutyData) guildDutyData->Take(mission);
}

void ServerGuildData::AnnounceDuty() const {
  PostEvent(MessageDefine::OnRefreshGuildData, RefreshGuildData{guildDutyData});
}

}  // namespace vextor
