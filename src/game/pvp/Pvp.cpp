// What real-time battles add to the client.
#include "engine/draw/RichText.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/Game.h"
#include "game/city/ui/CityHooks.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpExports.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/PvpTables.h"
#include "game/pvp/ServerPVPData.h"
#include "game/room/RoomRequests.h"

namespace vextor {
namespace {

/// The choice of matches plays its entrance when the player comes from the city.
struct ChoiceEntrance {
  Subscription fromCity =
      CityHooks::Instance().choosingMatch.Connect([] { Mirror().PvpData->IsShowChooseAnim = true; });
};

/// Only a player in the city is asked.
void OnBeInvitePVPRet(const GameMessage_GCBeInvitePVPRET& push) {
  const auto accept = [inviter = *push.sourceguid] { SendMsgReplyInvitePVP(inviter, 0); };
  const auto decline = [inviter = *push.sourceguid] { SendMsgReplyInvitePVP(inviter, 1); };
  if (!GameEngine::Instance().IsInMainCity()) return decline();
  Windows().ShowWarning(
      LocalizedDataTool::GetStringWithFormat("FRIEND_INVITE_PK", EscapeTags(push.playerinfo->friendname)), accept,
      decline);
}

}  // namespace

void AddPvp(Client& client) {
  client.Table<PVPDataSet>();

  client.Messages(PvpMessages());
  client.Messages(DuelMessages());

  client.On<GameMessage_GCInvitePVPRET>([] { Windows().ShowPopWarningByIndex("FRIEND_INVITE_PK_SEND"); });
  client.On<GameMessage_GCBeInvitePVPRET>(OnBeInvitePVPRet);
  client.On<GameMessage_GCReplyInvitePVPRET>();
  client.On<GameMessage_GCInvitePVPStartFightRET>(
      [](auto& push) { SendEnterRoom(push.roomguid, push.room_server_id); });

  AddLuaWindow(client, WindowPage::PVPMainWindow);
  AddLuaWindow(client, WindowPage::PVPChooseHeroWindow);
  AddLuaWindow(client, WindowPage::PVPChooseWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPSearchWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPLevelPromoteWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPRecordWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPDuanWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPFriendInviteWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPInviteAgreeWindow);

  client.Manager<ChoiceEntrance>(Phase::PostInitOther);

  ExportPvp(client);
}

}  // namespace vextor
