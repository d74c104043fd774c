#include "game/friend/ui/PlayerInfoWindow.h"

#include "engine/ui/Stage.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/chat/OpenChat.h"
#include "game/common/ShownLine.h"
#include "game/common/ui/IconPlayerHead.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/guild/GuildPeople.h"
#include "game/guild/GuildQuestions.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

void PlayerInfoWindow::OnInit() {
  Content("CommonTools", "PlayerInfo");
  view_ = ui["groupMenu"];
  home_ = view_.Position();
  ui["touch"].Click([this] { view_.Page("guildManage") == 1 ? ShowSecondList(false) : Close(); });
}

void PlayerInfoWindow::Refresh() {
  ShowSecondList(false);
  view_["listOption"].Clear();
  if (!args.playerInfo) return;
  const IPlayerInfo& player = *args.playerInfo;
  view_["playerHead"].As<IconPlayerHead>().Init(player);
  view_["playerName"].Text(ShownLine(player.name()));
  view_.Page("online", player.status() == -1 ? 2 : player.status() == PLAYER_OFFLINE ? 1 : 0);
  AddGeneralOptions();
  if (args.asGuildMember) AddGuildOptions();
  PlaceMenu();
}

void PlayerInfoWindow::AddOption(std::string_view key, Action action) const {
  view_["listOption"].Add().Text(LocalizedDataTool::GetString(key)).Click(std::move(action));
}

Action PlayerInfoWindow::AndClose(Action action) {
  return [action, close = whileOpen.Guard([this] { Close(); })]() mutable {
    action();
    close();
  };
}

void PlayerInfoWindow::AddGeneralOptions() {
  const auto player = args.playerInfo;
  const int64_t guid = player->guid();
  if (Mirror<ServerFriendList>().IsFriend(guid)) {
    AddOption("DELETE_FRIEND_BUTTON", [=, this] {
      Windows().ShowWarning(LocalizedDataTool::GetStringWithFormat("DELETE_FRIEND", ShownLine(player->name())),
                            AndClose([guid] { SendMsgDelFriend(guid); }));
    });
  } else {
    AddOption("ADD_FRIEND", AndClose([guid] { SendMsgApplyFriend(guid); }));
  }
  AddOption("SEND_MESSAGE", [=, this] {
    if (Mirror().IsSelf(guid)) return Windows().ShowPopWarningByIndex("CHAT_CANT_SEND_MYSELF");
    CloseWith([player] { OpenPrivateChat(*player); });
  });

  const ServerPlayerData& self = Mirror<ServerPlayerData>();
  if (!self.IsInGuild() && player->status() == PLAYER_ONLINE && player->guildid() != 0 &&
      !WhyLocked(WindowPage::GuildWindow))
    AddOption("GUILD_APPLICATION", [guid] { SendMsgAskApplyGuild(0, guid, /*cancel=*/false); });
  if (const auto said = args.playerChatInfo;
      said && said->IsChat && self.level() >= ConstantDataTool::GetIntVal("report_level"))
    AddOption("ACCUSE", [said] { Windows().OpenEnforceWindow(EnforceWindowPage::AccuseWindow, *said); });
}

void PlayerInfoWindow::PlaceMenu() const {
  const Vec2 screen = Stage::Size(), size = view_.Size();
  const auto onScreen = [&](Vec2 at) { return at.x >= 0 && at.x <= screen.x && at.y >= 0 && at.y < screen.y; };
  const float preferred = args.right ? 1 : -1;
  for (const Vec2 side : {Vec2{preferred, 1}, Vec2{preferred, -1}, Vec2{-preferred, 1}, Vec2{-preferred, -1}}) {
    const Vec2 corner = args.pos + args.size * side / 2, far = corner + size * side;
    if (!onScreen(corner) || !onScreen(far)) continue;
    view_.Position(ui.FromRoot({std::min(corner.x, far.x), std::min(corner.y, far.y)}));
    return;
  }
  view_.Position(home_);
}

// In the guild

void PlayerInfoWindow::AddGuildOptions() {
  const ServerGuildData& guild = Mirror<ServerGuildData>();
  const GuildPowerConfigDataTable* powers = guild.MyPowers();
  const auto listed = std::ranges::find(guild.mMemberlist, args.playerInfo->guid(), &guildmemberInfo::guid);
  if (!powers || listed == guild.mMemberlist.end()) return;
  const guildmemberInfo member = *listed;
  if (RightReaches(powers->appoint, member.role))
    AddOption("GUILD_APPOINT", [=, this] { ShowAppointList(member, *powers); });
  if (RightReaches(powers->banword, member.role) || RightReaches(powers->kickout, member.role))
    AddOption("GUILD_PUNISH", [=, this] { ShowPunishList(member, *powers); });
}

void PlayerInfoWindow::ShowSecondList(bool shown) {
  view_.Page("guildManage", shown ? 1 : 0);
  InitBackwardCallEventStack();
  if (shown) AddBackwardCallEventStack([this] { ShowSecondList(false); });
}

void PlayerInfoWindow::AddManageButton(const std::string& title, Action action, int holders, int most) {
  const Node button = view_["guildMangeList"].Add().Text(title).Page("type", most == 0 ? 0 : 1);
  button["num"].Text(Format("({0}/{1})", holders, most));
  button.Click([this, action] {
    ShowSecondList(false);
    action();
  });
}

void PlayerInfoWindow::ShowAppointList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) {
  const auto& table = Table<GuildDataSet>();
  const ServerGuildData& guild = Mirror<ServerGuildData>();
  const int guildLevel = guild.myGuildInfo ? *guild.myGuildInfo->level : 0;
  std::map<int, int> census = guild.GetMemeberCensus();
  view_["guildMangeList"].Clear();
  for (const GuildPowerConfigDataTable& role : table.GuildPowerConfigList) {
    if (!RightReaches(powers.appoint, role.id) || role.id == member.role) continue;
    const Action appoint = AndClose([guid = *member.guid, id = role.id] { SendMsgAskSetGuildRole(guid, id); });
    const Action handOver = [member, appoint] { AskToGivePresidency(member, appoint); };
    const int most = role.id == table.GetGuildConstInt("MemberID") ? 0 : role.GetRoleNum(guildLevel);
    AddManageButton(role.title, role.id == highestGuildRole ? handOver : appoint, census[role.id], most);
  }
  ShowSecondList(true);
}

void PlayerInfoWindow::ShowPunishList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) {
  const int64_t guid = member.guid;
  view_["guildMangeList"].Clear();
  if (RightReaches(powers.banword, member.role)) {
    const bool muted = TimeDataTool::GetCurrentTimeAsLong() < member.unBanSpeakTime;
    AddManageButton(LocalizedDataTool::GetString(muted ? "GUILD_CANCEL_FORBIDDEN" : "GUILD_FORBID_TIME"),
                    AndClose([=] { SendMsgAskGuildBanSpeak(guid, /*cancel=*/muted); }));
  }
  if (RightReaches(powers.kickout, member.role)) {
    const std::string question = LocalizedDataTool::GetStringWithFormat("GUILD_SURE_KICK", ShownLine(*member.name));
    const Action expel = AndClose([guid] { SendMsgAskSetGuildRole(guid, ServerGuildData::removedRole); });
    AddManageButton(LocalizedDataTool::GetString("GUILD_KICKOUT"), [=] { Windows().ShowWarning(question, expel); });
  }
  ShowSecondList(true);
}

}  // namespace vextor
