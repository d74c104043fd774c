#include "game/guild/ui/GuildWindows.h"

#include "framework/Client.h"
#include "game/guild/ui/ChangeIconWindow.h"
#include "game/guild/ui/CmptManageTag.h"
#include "game/guild/ui/DonateWindow.h"
#include "game/guild/ui/DutyCells.h"
#include "game/guild/ui/GuildApplyWindow.h"
#include "game/guild/ui/GuildForms.h"
#include "game/guild/ui/GuildListWindow.h"
#include "game/guild/ui/GuildMissionInfoWindow.h"
#include "game/guild/ui/HunterWindow.h"
#include "game/guild/ui/MyGuildWindowCmpt.h"

namespace vextor {

void AddGuildWindows(Client& client) {
  client.Popup(EnforceWindowPage::GuildListWindow, Make<GuildListWindow>);
  client.Popup(EnforceWindowPage::CreateGuildWindow, Make<CreateGuildWindow>);
  client.Popup(EnforceWindowPage::ChangeIconWindow, Make<ChangeIconWindow>);
  client.Popup(EnforceWindowPage::EditGuildName, Make<EditGuildName>);
  client.Popup(EnforceWindowPage::ApplyRqstWindow, Make<ApplyRqstWindow>);
  client.Popup(EnforceWindowPage::GuildApplyWindow, Make<GuildApplyWindow>);
  client.Component<GuildListWindowCmpt>();
  client.Component<MyGuildWindowCmpt>();
  client.Component<CmptManageTag>();

  client.Page(WindowPage::HunterWindow, Make<HunterWindow>);
  client.Popup(EnforceWindowPage::GuildMissionInfoWindow, Make<GuildMissionInfoWindow>);
  client.Popup(EnforceWindowPage::DonateWindow, Make<DonateWindow>);
  client.Component<BtnGuildMission>();
  client.Component<CmptKeyWord>();
}

}  // namespace vextor
