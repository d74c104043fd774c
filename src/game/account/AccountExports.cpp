#include "game/account/AccountExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "game/account/AccountEvents.h"
#include "game/account/LoginManager.h"
#include "game/account/ReconnectManager.h"
#include "game/account/ServerListDataAgs.h"
#include "game/account/ui/AgreementWindow.h"
#include "game/account/ui/LoginWindow.h"
#include "game/account/ui/ServerChooseWindow.h"

namespace vextor {

void ExportAccount(Client& client) {
  client.exports
      ->Records<AgreementWindowArgs, AnnouncementDataAgs, ConnectFailArgs, LineWindowAgrs, ServerChooseWindowArgs>();
  using Servers = ServerListDataAgs;
  client.Export<Servers>()
      .Members<&Servers::servers, &Servers::recommends, &Servers::recents, &Servers::recommendServer>();
  client.Export<LoginState>().Values<LoginState::LoginAllSuccess>();
  using Login = LoginManager;
  client.Export<Login>()
      .Members<&Login::GetState, &Login::SetState, &Login::IsState, &Login::IsStateOver, &Login::InGame,
               &Login::OutServerLogin, &Login::OnEntryServerLoginAck, &Login::GetServerListAck,
               &Login::ProcessGateServerLogin, &Login::GateServerLogin, &Login::OnGateServerLoginAck>();
  client.Export<LoginWindow>().Base<SmartResWindow>().Members<&LoginWindow::ChangeUIFix>();
  client.Export<GameEngine>().Static("loginMgr", LoginManager::Find).Static("reconnectMgr", ReconnectManager::Find);
}

}  // namespace vextor
