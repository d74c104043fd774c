#include "game/account/AccountExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/script/MessageRecords.h"
#include "framework/script/ScriptMessages.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/ScriptNames.h"
#include "game/account/AccountEvents.h"
#include "game/account/AccountMessages.h"
#include "game/account/FetchChain.h"
#include "game/account/LoginManager.h"
#include "game/account/LoginMessages.h"
#include "game/account/ReconnectManager.h"
#include "game/account/ServerListDataAgs.h"
#include "game/account/ui/AgreementWindow.h"
#include "game/account/ui/LoginWindow.h"
#include "game/account/ui/ServerChooseWindow.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

/// A script's reply goes the way of the server's. Without one, the chain just goes on.
void TakeFetched(ServerDataManager&, ServerDataType step, const LuaTable& fields) {
  FetchChain& chain = FetchChain::Instance();
  const ProtocolType* const type = chain.ReplyOf(step);
  if (!type || !fields) return chain.OnFetchData(step);
  SendRoomLocal(type->id, MessageOfScript(*type, fields));
}

/// What scripts ask of the fetch. It lasts as long as the mirror.
struct FetchMarks {
  bool haveRequireCollect = false;  ///< the heroes' collection has been asked for
};

/// Scripts know the fetch as a part of the mirror.
void ExportFetchChain(Client& client) {
  KeepInMirror<FetchMarks>(client);
  AskBeside(client, ServerDataType::HeroCollection, [] { Mirror<FetchMarks>().haveRequireCollect = true; });
  client.Export<ServerDataType>().Values<ServerDataType::ServerDataMax>();
  client.exports->Records<LoadingWindowArgs>();
  client.Export<ServerDataManager>()
      .Property("haveRequireCollect", [](ServerDataManager&) { return Mirror<FetchMarks>().haveRequireCollect; })
      .Function("StartLoadData", [](ServerDataManager&) { FetchChain::Instance().Start(); })
      .Function("OnFetchData", &TakeFetched)
      .Function("OnFetchDataFinish", [](ServerDataManager&) { FetchChain::Instance().Finish(); });
}

}  // namespace

void ExportAccount(Client& client) {
  ExportFetchChain(client);
  client.exports->Records<AgreementWindowArgs, AnnouncementDataAgs, ConnectFailArgs, LineWindowAgrs,
                          ServerChooseWindowArgs, ServerListDataAgs>();
  client.Export<LoginState>().Values<LoginState::LoginAllSuccess>();
  using Login = LoginManager;
  client.Export<Login>()
      .Members<&Login::GetState, &Login::SetState, &Login::IsState, &Login::IsStateOver, &Login::InGame,
               &Login::OutServerLogin, &Login::OnEntryServerLoginAck, &Login::GetServerListAck,
               &Login::ProcessGateServerLogin, &Login::GateServerLogin, &Login::OnGateServerLoginAck>();
  client.Export<DataManager>().Property("lastLoginServer", [](DataManager&) { return Sdk().loginInfo.last_Serverids; });
  NameDictionaries(client, "ChannelAddressDataSet", {{"pageDict", "ChannelAddressList"}});
  client.Export<LoginWindow>().Base<SmartResWindow>().Members<&LoginWindow::ChangeUIFix>();
  client.Export<GameEngine>().Static("loginMgr", LoginManager::Find).Static("reconnectMgr", ReconnectManager::Find);
  NameMessageRecords(client, {{"CheckUpdateRETArgs", GameMessage_LCCheckUpdateRET::messageId},
                              {"GameLoginAckArgs", GameMessage_GCLoginRET::messageId}});
}

}  // namespace vextor
