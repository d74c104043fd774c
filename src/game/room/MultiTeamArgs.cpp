#include "game/room/MultiTeamArgs.h"

#include "framework/windows/UIManager.h"
#include "game/room/RoomRecords.h"
#include "game/room/RoomRequests.h"

namespace vextor {

void EnterHeroChoice(MultiTeamArgs choice, const std::vector<BattlePlayerInfo>& players) {
  SendEnterRoom(choice.roomGuid, choice.roomServerId);
  for (const BattlePlayerInfo& player : players) {
    if (player.guid > 0) choice.fighters.push_back(player.guid);
  }
  Windows().CloseAllEnforceWindow();
  Windows().GoToPage(WindowPage::MultiPVETeamSelectionWindow, choice);
}

}  // namespace vextor
