// What the publishers' services add to the client.
#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/sdk/CrashReportAgent.h"
#include "game/sdk/EditorSDK.h"
#include "game/sdk/Publisher.h"

namespace vextor {
namespace {

/// Signing in needs some bridge, so a build that lacks its own gets the development one.
std::shared_ptr<void> InitSDK() {
  const auto& bridges = Client::Instance().bridges;
  const auto bridge = bridges.find(Publisher::Current().Bridge());
  if (bridge != bridges.end()) return bridge->second();
  LogSystem::Error("config.sdktype error");
  return Make<EditorSDK>();
}

}  // namespace

void AddSdk(Client& client) {
  client.bridges["EditorSDK"] = Make<EditorSDK>;
  client.managers.push_back({Phase::Init, InitSDK});
  client.Manager<CrashReportAgent>(Phase::Init);
  client.Step(Phase::Init, [] { GameEngine::Instance().useShareService = Publisher::Current().UseShareService(); });
  client.windows.cantOpenGameExit = [] { return Sdk().CantOpenGameExit(); };

  client.exports->Records<SDKLoginArgs, SDKLoginFailArgs, SDKPaySuccess, SDKPayFail>();
  client.Export<SDKUtil>()
      .Members<&SDKUtil::GetChannelID, &SDKUtil::Logout, &SDKUtil::SwitchAccount, &SDKUtil::UserCenter,
               &SDKUtil::CustomerServiceCenter, &SDKUtil::GetPayPlatformId, &SDKUtil::loginInfo>();
  client.Export<GameEngine>()
      .Static("sdkUtil", SDKUtil::Find)
      .Static("retyrnKeyCtrl", [] { return SDKUtil::Find() && Sdk().WatchesReturnKey() ? SDKUtil::Find() : nullptr; })
      .Function("GetSelfGuid", [](GameEngine&) { return GetSelfGuid(); })
      .Function("SetSelfGuid", [](GameEngine&, int64_t guid) { Sdk().loginInfo.playerGuid = guid; });
}

}  // namespace vextor
