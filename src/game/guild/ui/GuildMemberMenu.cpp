#include "game/guild/ui/GuildMemberMenu.h"

#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/common/ShownLine.h"
#include "game/guild/GuildPeople.h"
#include "game/guild/GuildQuestions.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void GuildMemberMenu::AddOptions(int64_t guid) const {
  const ServerGuildData& guild = Mirror<ServerGuildData>();
  const GuildPowerConfigDataTable* powers = guild.MyPowers();
  const auto listed = std::ranges::find(guild.mMemberlist, guid, &guildmemberInfo::guid);
  if (!powers || listed == guild.mMemberlist.end()) return;
  const guildmemberInfo member = *listed;
  if (RightReaches(powers->appoint, member.role))
    AddOption("GUILD_APPOINT", [=, this] { ShowAppointList(member, *powers); });
  if (RightReaches(powers->banword, member.role) || RightReaches(powers->kickout, member.role))
    AddOption("GUILD_PUNISH", [=, this] { ShowPunishList(member, *powers); });
}

void GuildMemberMenu::AddOption(std::string_view key, Action action) const {
  menu_["listOption"].Add().Text(LocalizedDataTool::GetString(key)).Click(std::move(action));
}

void GuildMemberMenu::ShowSecondList(bool shown) const {
  menu_.Page("guildManage", shown ? 1 : 0);
  window_.InitBackwardCallEventStack();
  if (shown) window_.AddBackwardCallEventStack([this] { ShowSecondList(false); });
}

void GuildMemberMenu::AddManageButton(const std::string& title, Action action, int holders, int most) const {
  const Node button = menu_["guildMangeList"].Add().Text(title).Page("type", most == 0 ? 0 : 1);
  button["num"].Text(Format("({0}/{1})", holders, most));
  button.Click([this, action] {
    ShowSecondList(false);
    action();
  });
}

void GuildMemberMenu::ShowAppointList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) const {
  const auto& table = Table<GuildDataSet>();
  const ServerGuildData& guild = Mirror<ServerGuildData>();
  const int guildLevel = guild.myGuildInfo ? *guild.myGuildInfo->level : 0;
  std::map<int, int> census = guild.GetMemeberCensus();
  menu_["guildMangeList"].Clear();
  for (const GuildPowerConfigDataTable& role : table.GuildPowerConfigList) {
    if (!RightReaches(powers.appoint, role.id) || role.id == member.role) continue;
    const Action appoint = andClose_([guid = *member.guid, id = role.id] { SendMsgAskSetGuildRole(guid, id); });
    const Action handOver = [member, appoint] { AskToGivePresidency(member, appoint); };
    const int most = role.id == table.GetGuildConstInt("MemberID") ? 0 : role.GetRoleNum(guildLevel);
    AddManageButton(role.title, role.id == highestGuildRole ? handOver : appoint, census[role.id], most);
  }
  ShowSecondList(true);
}

void GuildMemberMenu::ShowPunishList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) const {
  const int64_t guid = member.guid;
  menu_["guildMangeList"].Clear();
  if (RightReaches(powers.banword, member.role)) {
    const bool muted = TimeDataTool::GetCurrentTimeAsLong() < member.unBanSpeakTime;
    AddManageButton(LocalizedDataTool::GetString(muted ? "GUILD_CANCEL_FORBIDDEN" : "GUILD_FORBID_TIME"),
                    andClose_([=] { SendMsgAskGuildBanSpeak(guid, /*cancel=*/muted); }));
  }
  if (RightReaches(powers.kickout, member.role)) {
    const std::string question = LocalizedDataTool::GetStringWithFormat("GUILD_SURE_KICK", ShownLine(*member.name));
    const Action expel = andClose_([guid] { SendMsgAskSetGuildRole(guid, ServerGuildData::removedRole); });
    AddManageButton(LocalizedDataTool::GetString("GUILD_KICKOUT"), [=] { Windows().ShowWarning(question, expel); });
  }
  ShowSecondList(true);
}

}  // namespace vextor
