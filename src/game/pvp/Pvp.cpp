// What real-time battles add to the client.
#include "framework/Client.h"
#include "framework/script/ScriptedWindows.h"
#include "game/Game.h"
#include "game/city/ui/CityHooks.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpExports.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/PvpTables.h"
#include "game/pvp/ServerPVPData.h"

namespace vextor {
namespace {

/// The choice of matches plays its entrance when the player comes from the city.
struct ChoiceEntrance {
  Subscription fromCity =
      CityHooks::Instance().choosingMatch.Connect([] { Mirror().PvpData->IsShowChooseAnim = true; });
};

}  // namespace

void AddPvp(Client& client) {
  client.Table<PVPDataSet>();

  client.Messages(PvpMessages());
  client.Messages(DuelMessages());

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
