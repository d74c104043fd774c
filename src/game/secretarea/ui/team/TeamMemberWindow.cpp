#include "game/secretarea/ui/team/TeamMemberWindow.h"

#include "engine/LogSystem.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/ui/RoomTeamAddOn.h"
#include "game/secretarea/RelicWindowArgs.h"

namespace vextor {

void TeamMemberWindow::OnInit() {
  Content("TeamMemberWindow");
  Listen(MessageDefine::OnSecretAreaReadyRET, [this](const GameMessage_RCSecretAreaLogicReadyRET& report) {
    UpdataPlayerState({report.playerready.begin(), report.playerready.end()});
  });
}

void TeamMemberWindow::SetData(const EventArgs& args) {
  if (!Mirror<ServerPreRoomList>().myRoom) return Close();
  if (const auto* given = args.As<SecretAreaRoomData>()) data_ = *given;
  UpdataPlayerState(std::vector<bool>(data_.room->msgStartRoom.battlePlayers.size()));
}

void TeamMemberWindow::OnClickAdj() const {
  Windows().OpenEnforceWindow(EnforceWindowPage::HalidomBagWindow,
                              HalidomBagWindowArgs{.serverId = data_.room->msgStartRoom.room_server_id});
}

void TeamMemberWindow::UpdataPlayerState(const std::vector<bool>& readyState) const {
  const auto myRoom = Mirror<ServerPreRoomList>().myRoom;
  if (!myRoom) return;
  const auto& players = data_.room->msgStartRoom.battlePlayers;
  ui["teamMemberList"].Rows(readyState.size(), [&](int place, Node row) {
    const bool known = place < std::ssize(myRoom->playerList);
    if (!known) LogSystem::Error("myRoom.playerList index is null : {0}", place);
    ShowReadiness(row, known ? myRoom->playerList[place] : nullptr, readyState[place]);

    const bool self = place < std::ssize(players) && players[place].guid == Mirror<ServerPlayerData>().guid();
    for (const char* marks : {"noprepareGroup", "preparedGroup"}) row[marks].Show(!self || !myRoom->isLeader());
  });
}

}  // namespace vextor
