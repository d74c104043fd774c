#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowTargets.h"
#include "game/player/ServerDataManager.h"
#include "game/room/MultiTeamArgs.h"
#include "game/room/RefusedResult.h"
#include "game/room/RoomHandlers.h"
#include "game/room/RoomRequests.h"
#include "game/room/RoomWatch.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

void ReturnToTeam() {
  Windows().OpenSingleEnforceWindow(EnforceWindowPage::PreRoomWindow);
  SendMsgPreRoomUpdate(false);
}

/// The pages on which heroes are chosen for a battle have no way out of their own. False if none is open.
bool LeaveHeroChoice() {
  if (!OnPage(WindowPage::PVPChooseHeroWindow) && !OnPage(WindowPage::MultiPVETeamSelectionWindow)) return false;
  RoomWatch::Instance().Stop();
  Windows().CloseAllEnforceWindow();
  Windows().BackMainCity();
  return true;
}

/// Whoever gives no answer is asked again in the city.
void AskToReturn(std::string_view question) {
  const auto decline = [] {
    SendReplayReEnterRoom(Reply_ReEnterRoom_Reject);
    LeaveHeroChoice();
  };
  Windows().ShowWarning({.text = LocalizedDataTool::GetString(question),
                         .style = WarningStyle::ConfirmCancel,
                         .confirmCall = [] { SendReplayReEnterRoom(Reply_ReEnterRoom_Agree); },
                         .cancelCall = decline,
                         .closeCall = LeaveHeroChoice});
}

/// Offers the way back to the battle or the team that the player still belongs to.
void OnPreRoomReqPreRoomIDRET(const GameMessage_GCReqRoomInfoRET& reply) {
  if (reply.roomguid >= 1) {
    AskToReturn(reply.roomtype == ROOMTYPE_PVESECRETAREA ? "RECONNECT_SECRETAREA" : "RECONNECT_BATTLE");
  } else if (LeaveHeroChoice()) {
    return;  // the city asks anew as it shows
  } else if (reply.preroomid < 1) {
    Mirror<ServerPreRoomList>().myRoom.reset();
    PostEvent(MessageDefine::OnPreRoomUpdateRET);  // its window may have stayed over a lost connection
  } else if (Mirror<ServerPreRoomList>().myRoom) {
    ReturnToTeam();
  } else {
    Windows().ShowWarningByIndex("TEAM_RETURN", ReturnToTeam, SendMsgPreRoomEnterGameCancel);
  }
}

/// The game server names the room that the player was in; its server is asked to take them back.
void OnGCReplayReEnterRoomRET(const GameMessage_GCReplayReEnterRoomRET& reply) {
  if (reply.result != 0) {
    LeaveHeroChoice();
    return ShowError(reply.result);
  }
  if (reply.roomserverid < 1 || reply.roomguid < 1) return;  // a choice of heroes may be returned to without them
  Send(GameMessage_CRReEnterRoom{.roomguid = reply.roomguid}, {.awaitReply = false, .roomServer = reply.roomserverid});
  RoomWatch::Instance().AwaitRoom();
}

void OnRCReEnterRoomRET(const GameMessage_RCReEnterRoomRET& reply) {
  if (reply.result == 0) return;
  RoomWatch::Instance().Stop();
  LeaveHeroChoice();
  OnResultRefused(reply.result);
}

}  // namespace

void ReturnToHeroChoice(const GameMessage_GCReEnterSelectHeroRET& push) {
  if (push.roomType != ROOMTYPE_INSTANCE) return;
  Windows().CloseEnforceWindow(EnforceWindowPage::MultiTeamSelectionWindow);
  SendEnterRoom(push.roomGuid, push.roomServerId);

  const PVEInstanceInfo& state = *push.pVEInstanceMsg;
  if (state.playerguids.empty()) return;
  MultiTeamArgs choice{.roomGuid = push.roomGuid, .roomServerId = push.roomServerId, .isLeader = state.isLeader};
  std::ranges::copy_if(state.playerguids, std::back_inserter(choice.fighters), [](int64_t guid) { return guid > 0; });
  Windows().CloseAllEnforceWindow();
  Windows().GoToPage(WindowPage::MultiPVETeamSelectionWindow, choice);
}

void AddReturnHandlers(Client& client) {
  client.On<GameMessage_GCReqRoomInfoRET>(OnPreRoomReqPreRoomIDRET);
  client.On<GameMessage_GCPreRoomEnterGameCancelRET>();
  client.OnAnyResult<GameMessage_GCReplayReEnterRoomRET>(OnGCReplayReEnterRoomRET);
  client.OnAnyResult<GameMessage_RCReEnterRoomRET>(OnRCReEnterRoomRET);
}

}  // namespace vextor
