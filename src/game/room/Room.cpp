// What team rooms and the rooms of battles add to the client.
#include "framework/Client.h"
#include "framework/network/Questions.h"
#include "game/instance/InstanceMessages.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomExports.h"
#include "game/room/RoomHandlers.h"
#include "game/room/RoomMessages.h"
#include "game/room/RoomTables.h"
#include "game/room/RoomWay.h"
#include "game/room/ui/CreatePreRoomWindow.h"
#include "game/room/ui/InvitationWindows.h"
#include "game/room/ui/MultiTeamWindows.h"
#include "game/room/ui/PreRoomPlatformWindow.h"
#include "game/room/ui/PreRoomPlayerIcon.h"
#include "game/room/ui/PreRoomWindow.h"

namespace vextor {

void AddRoom(Client& client) {
  client.Table<TeamDataSet>();

  client.Messages(RoomMessages());
  client.Messages(PreRoomMessages());
  AskAgain<GameMessage_CGPreRoomInfo>(client);
  KeepPerRole<ServerPreRoomList>(client);
  AddTeamRoomHandlers(client);
  AddReturnHandlers(client);
  client.On<GameMessage_GCEnterMultiInstanceRET>([](auto& reply) {
    Way().EnterHeroChoice({reply.instanceId, reply.levelInfoId, {}, reply.roomguid, reply.room_server_id},
                          reply.battlePlayers);
  });
  client.OnAnyResult<GameMessage_RCHeartBeatRET>([] { PostEvent(MessageDefine::OnRoomHeartBeat); });
  client.Manager<RoomWay>(Phase::InitOther);

  client.Popup(EnforceWindowPage::PreRoomPlatformWindow, Make<PreRoomPlatformWindow>);
  client.Popup(EnforceWindowPage::CreatePreRoomWindow, Make<CreatePreRoomWindow>);
  client.Popup(EnforceWindowPage::PreRoomWindow, Make<PreRoomWindow>);
  client.Popup(EnforceWindowPage::PreRoomInvitationWindow, Make<PreRoomInvitationWindow>);
  client.Popup(EnforceWindowPage::ReceivePreRoomInvitationWindow, Make<ReceivePreRoomInvitationWindow>);
  client.Popup(EnforceWindowPage::PreRoomPlayerMenuWindow, Make<PreRoomPlayerMenuWindow>);
  client.Page(WindowPage::MultiPVETeamSelectionWindow, Make<MultiPVETeamSelectionWindow>);
  client.Popup(EnforceWindowPage::MultiTeamSelectionWindow, Make<MultiTeamSelectionWindow>);
  client.Component<PreRoomMember>();
  for (const char* package :
       {"PreRoom", "CommonTools", "MultiTeamSelectionWindow", "SecretAreaWindow", "TeamMemberWindow"})
    client.Component<PreRoomPlayerIcon>(Format("ui://{0}/PreRoomPlayerIcon", package));

  ExportRoom(client);
}

}  // namespace vextor
