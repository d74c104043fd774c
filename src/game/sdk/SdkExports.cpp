#include "game/sdk/SdkExports.h"

#include "engine/lua/LuaClass.h"
#include "engine/lua/Override.h"
#include "framework/GameEngine.h"
#include "framework/script/InnerFields.h"
#include "game/common/ui/UITool.h"
#include "game/sdk/Clipboard.h"
#include "game/sdk/LocalNotificationManager.h"
#include "game/sdk/SDKUtil.h"
#include "game/sdk/ui/ShareManager.h"
#include "game/sdk/ui/Sharing.h"

namespace vextor {
namespace {

void ExportSharing(Client& client) {
  using Share = ShareManager;
  client.exports->Records<ShareWindowArg>();
  auto share = client.Export<Share>();
  share
      .Members<&Share::OpenShareWindowEx, &Share::CaptureScreen, &Share::SaveScreenShot, &Share::TwoToOne,
               &Share::SaveCache, &Share::GetDefaultImagePath, &Share::GetSaveName, &Share::GetSaveImagePath,
               &Share::PureDataString, &Share::PureTimeString>()
      .Function("OpenShareWindow",
                [](Share& self, std::optional<Action> opened, std::optional<int> sortingOrder) {
                  self.OpenShareWindow(opened.value_or(nullptr), sortingOrder.value_or(0));
                })
      .Function("CaptureScreenAsyn", [](Share& self, std::function<void(SharedPicture)> taken,
                                        std::optional<bool> /*saveLocally*/) { self.CaptureScreenAsyn(taken); });
  // Nothing is sent to a social service, so none has a title, a text or an address.
  for (const char* name : {"GetShareTitle", "GetShareText", "GetShareUrl"})
    share.Function(name, [](Share&, int /*platform*/) { return std::string(); });
}

/// Answers of a publisher's service for which the client has no use. A script may have one.
template <HookName... answers>
void ExportAnswers(Client& client) {
  const auto name = [](std::string_view hook) { return hook.substr(hook.find('.') + 1); };
  (client.Export<SDKUtil>().Function(name(answers.text), [](SDKUtil& sdk) { Overridden<answers>(&sdk); }), ...);
}

}  // namespace

void ExportSdk(Client& client) {
  using Reminders = LocalNotificationManager;
  client.exports->Records<SDKLoginArgs, SDKLoginFailArgs, SDKPaySuccess, SDKPayFail>();
  client.Export<SDKUtil>()
      .Members<&SDKUtil::GetChannelID, &SDKUtil::Logout, &SDKUtil::SwitchAccount, &SDKUtil::UserCenter,
               &SDKUtil::CustomerServiceCenter, &SDKUtil::GetPayPlatformId, &SDKUtil::loginInfo, &SDKUtil::Splash,
               &SDKUtil::Register, &SDKUtil::GetUserInfo, &SDKUtil::RealNameAuth, &SDKUtil::CheckRealNameAuth,
               &SDKUtil::CreateRole, &SDKUtil::GetServerID, &SDKUtil::InitShareSDK, &SDKUtil::ShareGame,
               &SDKUtil::OnShareResultHandler>();
  ExportAnswers<"SDKUtil.InitCB", "SDKUtil.CheckLoginCB", "SDKUtil.CheckRealNameAuthCB", "SDKUtil.GetUserInfoCB",
                "SDKUtil.RegisterCB", "SDKUtil.RegisterCancelCB", "SDKUtil.AccountInvalidCB">(client);
  ExportInner<&LoginInfo::credentials, &SDKLoginArgs::loginType, &SDKLoginArgs::uid, &SDKLoginArgs::token,
              &SDKLoginArgs::productCode, &SDKLoginArgs::channel, &SDKLoginArgs::sessionid, &SDKLoginArgs::appid>(
      client);
  client.Export<NotificationType>().Values<NotificationType::ServenDay>();
  client.Export<Reminders>()
      .Members<&Reminders::Init, &Reminders::Release, &Reminders::PushLocalNotification, &Reminders::PushAll,
               &Reminders::ClearAll>();
  client.Export<GameEngine>()
      .Static("sdkUtil", SDKUtil::Find)
      .Static("localNotificationManager", Reminders::Find)
      .Static("retyrnKeyCtrl", [] { return SDKUtil::Find() && Sdk().WatchesReturnKey() ? SDKUtil::Find() : nullptr; })
      .Function("InitReturnKey",
                [](GameEngine&) {
                  if (SDKUtil::Find()) Sdk().InitReturnKey();
                })
      .Function("GetSelfGuid", [](GameEngine&) { return GetSelfGuid(); })
      .Function("SetSelfGuid", [](GameEngine&, int64_t guid) { Sdk().loginInfo.playerGuid = guid; });
  client.Export<UITool>().Function("CopyToClipboard", CopyToClipboard);
  ExportSharing(client);
}

}  // namespace vextor
