// What scripts may use of the secret area's team windows and dialogs.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/secretarea/RunTeam.h"
#include "game/secretarea/SecretAreaExports.h"
#include "game/secretarea/SecretAreaTeamArgs.h"
#include "game/secretarea/ui/npc/EventDialogs.h"
#include "game/secretarea/ui/npc/ExploreWindows.h"
#include "game/secretarea/ui/team/TeamMemberWindow.h"

namespace vextor {

void ExportSecretTeamsAndDialogs(Client& client) {
  // The argument records are registered together, by type alone; the windows below also name a
  // base and, where scripts need them, members.
  client.exports->Records<SecretAreaTeamArgs, SecretAreaSingleTeamArgs, RestRoomTeamArgs>();
  client.Export<TeamMemberWindow>().Base<SmartResWindow>().Members<&TeamMemberWindow::OnClickAdj>();

  using Errand = ExploreDialogRoomWindow;
  using Pick = ExploreRoomWindow;
  // NpcDialog comes before the dialogs that name it as their base, and ExploreWindow before Errand
  // and Pick. Keep that order when adding a dialog.
  client.Export<NpcDialog>().Base<SmartResWindow>().Members<&NpcDialog::OnCloseButton, &NpcDialog::RefreshRestTime>();
  client.Export<DialogRoomWindow>().Base<NpcDialog>();
  client.Export<RestRoomWindow>().Base<NpcDialog>();
  client.Export<ExploreWindow>().Base<NpcDialog>().Members<&ExploreWindow::CreateHero>();
  // Errand and Pick list an InitRes of their own; CreateHero is listed once, on the ExploreWindow
  // they share.
  client.Export<Errand>().Base<ExploreWindow>().Members<&Errand::InitRes, &Errand::InitSelect>();
  client.Export<Pick>().Base<ExploreWindow>().Members<&Pick::InitRes, &Pick::InitHeroList, &Pick::chosen>();
}

}  // namespace vextor
