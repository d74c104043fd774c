// What the publishers' services add to the client.
#include "engine/LogSystem.h"
#include "framework/GameEngine.h"
#include "framework/Handover.h"
#include "game/sdk/AndroidOverseasSDK.h"
#include "game/sdk/AndroidUnionSDK.h"
#include "game/sdk/CrashReportAgent.h"
#include "game/sdk/EditorSDK.h"
#include "game/sdk/IOSBridge.h"
#include "game/sdk/LocalNotificationManager.h"
#include "game/sdk/Publisher.h"
#include "game/sdk/SdkExports.h"
#include "game/sdk/ui/ShareManager.h"
#include "game/sdk/ui/ShareWindow.h"
#include "game/sdk/ui/Sharing.h"

namespace vextor {
namespace {

template <class Bridge>
void AddChannel(Client& client, const Channel& channel) {
  client.bridges[channel.bridge] = [channel] {
    const auto bridge = std::make_shared<Bridge>(channel);
    bridge->Start();
    return bridge;
  };
}

void AddBridges(Client& client) {
  constexpr int toldByTheService = 0;
  client.bridges["EditorSDK"] = Make<EditorSDK>;

  AddChannel<AndriodSDK>(client, {"AndriodSDK", 24, LOGIN_TMSRGAME, PAY_PLATFORM_ANDROID, "Tamsuri区",
                                  "com.tamsitesdk.android.TamsiteSdkCenter"});
  AddChannel<AndriodSDK>(client, {"AndroidCPSSDK", 999, LOGIN_TMSRCPS, PAY_PLATFORM_TAMS_CPS, "Tamsuri区",
                                  "com.tamsitesdk.android.CPSGameSdkCenter"});
  AddChannel<AndroidUnionSDK>(client, {"AndroidUnionSDK", toldByTheService, LOGIN_TMSRUO, PAY_PLATFORM_ANDROID_UNICON,
                                       "Tamsuri区", "com.verurivsdk.android.VerurivSdkCenter"});
  AddChannel<AndroidVARNELSDK>(client, {"AndroidVARNELSDK", 2001, LOGIN_VARNEL_ANDROID, PAY_PLATFORM_VARNEL_ANDROID,
                                        "Varnel区", "com.varnel.fenmargp.VarnelSdkCenter"});
  AddChannel<AndroidVARNELSDK>(client, {"AndroidVARNELMYCARDSDK", 2002, LOGIN_VARNEL_MYCARD, PAY_PLATFORM_VARNEL_MYCARD,
                                        "Varnel区", "com.varnel.fenmarmc.VarnelSdkCenter"});
  AddChannel<AndroidDostraSDK>(client, {"AndroidDostraSDK", 3001, LOGIN_KR_ANDROID, PAY_PLATFORM_KR_ANDROID, "",
                                        "kr.nvq.and.fenvok.MorviaSdkCenter"});

  AddChannel<IOSSDK>(client, {"IOSSDK", 1000, LOGIN_TMSRIOS, PAY_PLATFORM_IOS, "Tamsuri区"});
  AddChannel<IOSVarnelSDK>(client, {"IOSVarnelSDK", 2000, LOGIN_VARNEL_IOS, PAY_PLATFORM_VARNEL_IOS, "Varnel区"});
  AddChannel<IOSDostraSDK>(client, {"IOSDostraSDK", 3000, LOGIN_KR_IOS, PAY_PLATFORM_KR_IOS, ""});
}

/// Signing in needs some bridge, so a build that lacks its own gets the development one.
std::shared_ptr<void> InitSDK() {
  const auto& bridges = Client::Instance().bridges;
  const auto bridge = bridges.find(Publisher::Current().Bridge());
  if (bridge != bridges.end()) return bridge->second();
  LogSystem::Error("config.sdktype error: {0}", GameEngine::Instance().config.sdktype);
  return Make<EditorSDK>();
}

/// The bridge outlives a restart, and only forgets who was signed in.
class InstalledBridge {
 public:
  InstalledBridge() : bridge_(Handover::Find() ? Handover::Instance().bridge : InitSDK()) {}
  ~InstalledBridge() {
    Sdk().Release();
    if (Handover* next = Handover::Find()) next->bridge = bridge_;
  }

 private:
  std::shared_ptr<void> bridge_;
};

}  // namespace

void AddSdk(Client& client) {
  AddBridges(client);
  client.Manager<InstalledBridge>(Phase::Init);
  client.Manager<CrashReportAgent>(Phase::Init);
  client.Manager<LocalNotificationManager>(Phase::InitOther);
  client.windows.leaveByPublisher = [] {
    Sdk().ExitGame();
    return Sdk().CantOpenGameExit();
  };

  client.Step(Phase::Init, [] { GameEngine::Instance().useShareService = Publisher::Current().UseShareService(); });
  client.Manager<ShareManager>(Phase::InitOther);
  client.Popup(EnforceWindowPage::ShareWindow, Make<ShareWindow>);
  client.Component<ShareButton>();

  ExportSdk(client);
}

}  // namespace vextor
