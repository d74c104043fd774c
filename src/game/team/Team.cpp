// What teams add to the client.
#include "framework/Client.h"
#include "framework/network/Answered.h"
#include "game/account/FetchChain.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamEvents.h"
#include "game/team/TeamExports.h"
#include "game/team/TeamMessages.h"
#include "game/team/ui/EditNameWindow.h"
#include "game/team/ui/GuestHeads.h"
#include "game/team/ui/TeamEditWindow.h"
#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

void AddTeam(Client& client) {
  client.Messages(TeamMessages());
  KeepInMirror<ServerTeamData>(client);

  OnFetched<GameMessage_GCFetchTeamRet>(client, ServerDataType::TeamData, Require<ServerTeamData>,
                                        [](auto& reply) { Mirror<ServerTeamData>().InitDataFromServer(reply); });
  client.OnAnyResult<GameMessage_GCSubmitTeamRet>([](auto& reply) {
    Mirror<ServerTeamData>().OnSubmitTeamRET(reply.result, *Answered<GameMessage_CGSubmitTeam>().team_info);
  });
  client.OnAnyResult<GameMessage_CGSetMainTeamTagRET>(
      [](auto& reply) { Mirror<ServerTeamData>().OnSetMainTeamTagRET(reply.result); });

  client.Name(OnMainTeamRefused, "OnMainTeamRefused");

  client.Page(WindowPage::NormalPVETeamWindow, Make<TeamPage>);
  client.Popup(EnforceWindowPage::TeamSelectionWindow, Make<TeamPopup>);
  client.Popup(EnforceWindowPage::SearchGodsTeamWindow, Make<TeamPopup>);
  client.Popup(EnforceWindowPage::TeamEditWindow, Make<TeamEditWindow>);
  client.Popup(EnforceWindowPage::EditNameWindow, Make<EditNameWindow>);

  client.Component<TeamEditHelpHeroHead>();
  client.Component<TeamEditHiredHeroHead>();
  client.Component<TeamFriendHeroHead>();
  client.Component<TeamHiredHeroHead>();

  ExportTeam(client);
}

}  // namespace vextor
