// What signing in adds to the client.
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "game/account/AccountExports.h"
#include "game/account/AccountMessages.h"
#include "game/account/AccountTables.h"
#include "game/account/FetchChain.h"
#include "game/account/LoginHandlers.h"
#include "game/account/LoginManager.h"
#include "game/account/LoginMessages.h"
#include "game/account/ModFetchData.h"
#include "game/account/ModLogin.h"
#include "game/account/ReconnectManager.h"
#include "game/account/ui/AgreementWindow.h"
#include "game/account/ui/AnnouncementWindow.h"
#include "game/account/ui/CreateWindow.h"
#include "game/account/ui/LineWindow.h"
#include "game/account/ui/LoadingWindow.h"
#include "game/account/ui/LoginWindow.h"
#include "game/account/ui/ServerChooseWindow.h"
#include "game/account/ui/TurningWaitWindow.h"

namespace vextor {

void AddAccount(Client& client) {
  client.Table<ChannelAddressDataSet>();
  client.Table<RandomNameDataSet>();

  client.Name(OnReconnected, "OnReconnected");
  client.Messages(AccountMessages());
  client.Messages(LoginMessages());
  client.Manager<LoginManager>(Phase::InitOther);
  client.Manager<ReconnectManager>(Phase::InitOther);
  client.Manager<FetchChain>(Phase::InitOther);
  client.Mode(ModType::Login, Make<ModLogin>);
  client.Mode(ModType::FetchData, Make<ModFetchData>);

  client.On<GameMessage_LCCheckUpdateRET>([](auto& reply) { TimeDataTool::Instance().serverTimeZone = reply.timezone; },
                                          MessageDefine::OnLCCheckUpdateRET);
  client.dispatcher.duringUpdate.insert(GameMessage_LCCheckUpdateRET::messageId);
  client.OnAnyResult<GameMessage_LCAnnouncementRET>(OnAnnouncementRET);
  client.OnAnyResult<GameMessage_LCLoginRET>(OnLCLoginRET);
  client.OnAnyResult<GameMessage_LCServerListRET>(OnLCServerListRET);
  client.OnAnyResult<GameMessage_GCLoginRET>(OnGCLoginRET);
  client.OnAnyResult<GameMessage_GCCreateSummonerRET>(OnCreateSummonerRET);
  client.OnAnyResult<GameMessage_GCReConnectRET>(
      [](auto& reply) { ReconnectManager::Instance().OnGCReconnectRet(reply); });
  client.OnAnyResult<GameMessage_GCMaintenanceRET>(OnGCMaintenanceRET);
  client.OnAnyResult<GameMessage_GCNotificationRET>(OnNotificationRet);

  client.windows.loggedIn = LoginManager::InGame;
  client.Cover(TransmitModType::Normal, Make<LoadingWindow>);
  client.Popup(EnforceWindowPage::TurningWaitWindow, Make<TurningWaitWindow>);
  client.Page(WindowPage::LoginWindow, Make<LoginWindow>);
  client.Popup(EnforceWindowPage::AgreementWindow, Make<AgreementWindow>);
  client.Popup(EnforceWindowPage::AnnouncementWindow, Make<AnnouncementWindow>);
  client.Popup(EnforceWindowPage::LineWindow, Make<LineWindow>);
  client.Popup(EnforceWindowPage::CreateWindow, Make<CreateWindow>);
  client.Popup(EnforceWindowPage::ServerChooseWindow, Make<ServerChooseWindow>);

  ExportAccount(client);
}

}  // namespace vextor
