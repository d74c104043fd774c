#include "game/friend/ui/FriendRows.h"

#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/chat/OpenChat.h"
#include "game/common/ShownLine.h"
#include "game/friend/FriendRequests.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/pvp/ServerPVPData.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {
namespace {

void FillPlayerRow(const Node& row, const ServerFriendData& player) {
  row["icon"].As<IconPlayerHead>().Init(player);
  row["name"].Text(ShownLine(player.name()));
  row["offlineTime"].Text(TimeDataTool::GetOfflineTimeShow(player.info.lastlogin));
}

/// With what they are doing, and the hero that they lend.
void FillFullPlayerRow(const Node& row, const ServerFriendData& player) {
  FillPlayerRow(row, player);
  row.Page("onlinestate", player.status());
  const Node hero = row["assistHero"].Show(player.hero != nullptr);
  if (player.hero) hero.As<HeroHead>().Init(player.hero);
}

void ChallengeFriend(const ServerFriendData& player) {
  if (!Refused(ServerPVPData::WhyNoChallengeTo(player.status())))
    Mirror<ServerPVPData>().SendFriendPVPInvite(player.guid(), FListType_Friend);
}

}  // namespace

void FillFriendItem(const Node& row, const FriendPtr& player) {
  enum GiftPage { give, collect, done };
  const FriendInfo& info = player->info;
  FillFullPlayerRow(row, *player);
  row["level"].Text(player->level());
  row.Page("Friendshit", info.receivepointstat == SendFriend_Send ? collect : info.sendpointstat != 0 ? done : give);
  row["FriendshitSend"].Click([guid = player->guid()] { SendMsgSendFriendPoint(guid); });
  row["FriendshitTake"].Click([guid = player->guid()] { SendMsgRequireFriendPoint(guid); });
  row["all"].Click([] { Windows().ShowPopWarningByIndex("TODAY_FRIENDSHIP_DONE"); });
  row["talkButton"].Click([player] { OpenPrivateChat(*player); });
  row["friendPKButton"].Click([player] { ChallengeFriend(*player); })["n8"].Gray(player->status() != PLAYER_ONLINE);
}

void FillFriendApplyItem(const Node& row, const FriendPtr& player) {
  FillFullPlayerRow(row, *player);
  row["agreeButton"].Click([guid = player->guid()] { SendMsgAgreeApplyFriend(guid); });
  row["refuseButton"].Click([guid = player->guid()] { SendMsgRefuseApplyFriend(guid); });
}

void FillFriendSearchItem(const Node& row, const FriendPtr& player) {
  FillFullPlayerRow(row, *player);
  row["addButton"].Gray(false).Click([guid = player->guid()] { SendMsgApplyFriend(guid); });
}

void FillAccuseItem(const Node& row, const FriendPtr& player) {
  FillPlayerRow(row, *player);
  row["remove"].Click([guid = player->guid()] { SendMsgAccusePlayer(guid, AccusationType_Cancel_Shield, 0, ""); });
}

}  // namespace vextor
