#include "game/friend/ui/PlayerInfoWindow.h"

#include "engine/ui/Stage.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/chat/OpenChat.h"
#include "game/common/ShownLine.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/guild/GuildRequests.h"
#include "game/player/IPlayerInfo.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

void PlayerInfoWindow::OnInit() {
  Content("CommonTools", "PlayerInfo");
  view_ = ui["groupMenu"];
  home_ = view_.Position();
  guild_.emplace(*this, view_, [this](Action action) { return AndClose(std::move(action)); });
  ui["touch"].Click([this] {
    if (guild_->ShowsSecondList()) return guild_->ShowSecondList(false);
    Close();
  });
  ListenWhileOpen(MessageDefine::OnAskLeaveGuildRET, [this] {
    if (args.asGuildMember) Close();
  });
}

void PlayerInfoWindow::Refresh() {
  guild_->ShowSecondList(false);
  view_["listOption"].Clear();
  if (!args.playerInfo) return;
  const IPlayerInfo& player = *args.playerInfo;
  view_["playerHead"].As<IconPlayerHead>().Init(player);
  view_["playerName"].Text(ShownLine(player.name()));
  view_.Page("online", player.status() == -1 ? 2 : player.status() == PLAYER_OFFLINE ? 1 : 0);
  AddGeneralOptions();
  if (args.asGuildMember) guild_->AddOptions(player.guid());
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

}  // namespace vextor
