// The client's one way to the publisher's services: account, payment, reports and local notifications.
//
// A bridge derives from it, overrides what its publisher offers, and answers through the callbacks.
#pragma once

#include <variant>

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "game/pay/PayEnums.h"
#include "game/sdk/LoginInfo.h"

namespace vextor {

class LuaValue;
struct summonerInfo;

struct RoleInfo {
  int64_t roleid = 0;
  std::string rolename;
  int level = 0;
  int64_t serverid = 0;
  std::string servername;
  int64_t createTime = 0;  ///< milliseconds since 1970
};

struct SDKPaySuccess {
  std::string identifier, cpOrderId, orderNo;
};
struct SDKPayFail {
  std::string identifier, cpOrderId, errorCode, errorMsg;
  bool told = false;  ///< the bridge itself has told the player
};
struct SDKPayCancel {};
using PayOutcome = std::variant<SDKPaySuccess, SDKPayFail, SDKPayCancel>;

/// The two ways to sign in on the YYB store's channel.
enum class YybAccount { QQ = 1, WeChat = 2 };

class SDKUtil : public Single<SDKUtil> {
 public:
  virtual ~SDKUtil() = default;

  virtual int GetChannelID() const = 0;

  // The account. These end in LoginCB, LoginFailCB or LogoutCB.

  virtual void Login() {}
  virtual void LoginWith(YybAccount) { Login(); }
  /// Signs a remembered account in without asking.
  virtual void CheckLogin() {}
  virtual void Logout() = 0;
  virtual void SwitchAccount() = 0;
  virtual bool IsSDKLogin() const = 0;
  /// On that store's channel the login page shows the store's own buttons.
  virtual bool IsYYB() const { return false; }
  /// The player types a name and a password on the login page itself.
  virtual bool IsDevelopment() const { return false; }

  virtual void GetUserInfo() {}
  /// Asks the service whether the account has a real name; RealNameAuth tells its last answer.
  virtual void CheckRealNameAuth() {}
  virtual bool RealNameAuth() const { return true; }

  /// At the shutdown, also that of a restart: nobody is signed in any more.
  void Release();

  // The publisher's own screens.

  virtual void Splash() {}
  virtual void Register() {}
  virtual void UserCenter(std::string_view /*nickname*/, std::string_view /*clientVersion*/) {}
  virtual void CustomerServiceCenter(std::string_view /*nickname*/, std::string_view /*clientVersion*/) {}
  /// When the player wants to leave: a service with an exit dialog shows it, and ends in ExitGameCB.
  virtual void ExitGame() {}

  // Reports.

  /// After the login, the creation of a role and a rise in level; one of the next three follows.
  void ReportRole(const summonerInfo& role);
  virtual void NotifyZone(int64_t /*roleid*/, std::string_view /*rolename*/) {}
  virtual void CreateRole(int64_t /*roleid*/, std::string_view /*rolename*/) {}
  virtual void RoleLevelUp(int /*level*/, int64_t /*serverTimeMilliseconds*/) {}
  /// The result of a draw has been seen.
  virtual void GetSecondSR() {}
  /// A milestone of accumulated recharge has been reached.
  virtual void Accrualrecharge(int /*charge*/) {}
  /// The tutorial is over.
  virtual void Af_Compolete_Turorial() {}

  // Payment.

  virtual PayPlatform GetPayPlatformId() const { return PAY_PLATFORM_NONE; }
  /// `payData` is the order as JSON. Ends in PayCB.
  virtual void Pay(std::string_view /*payData*/) {}
  /// For the one who keeps the orders. What has come while nobody listened is told at once.
  Subscription OnPayOutcome(std::function<void(const PayOutcome&)> listener);

  // Local notifications.

  /// Registers with the push service.
  virtual void InitXinGe() {}
  /// Id, type, title, content, date, hour and minute.
  virtual void PushLocal(const std::array<std::string, 7>& /*message*/) {}
  virtual void ClearLocalMessage() {}

  // Sharing through a social service. These do nothing until a script overrides them.

  void InitShareSDK();
  void ShareGame(int platform);
  void OnShareResultHandler(int reqID, int state, int type, const LuaValue& result);

  /// The zone to which the settings' login server belongs; empty for one that they do not list.
  std::string GetServerID() const;

  /// What the game server is told of this device, as JSON.
  std::string GetDeviceInfo() const;

  /// Whether the game must not ask by itself if the player wants to quit: the service has a dialog for it.
  bool CantOpenGameExit() const { return haveMyOwnExit_ || !focused_; }

  /// From now on Android's back key offers to switch accounts. The start-up does not ask for that.
  void InitReturnKey();
  bool WatchesReturnKey() const { return bool(returnKey_); }

  static void Log(std::string_view content);

  LoginInfo loginInfo;
  bool isAutoLogin = false;  ///< the service has signed the account in by itself; the login page takes it from there

 protected:
  SDKUtil();

  virtual void SetRoleInfo(const RoleInfo&) {}
  virtual void OnAppResume() {}
  virtual void OnAppStop() {}
  virtual void OnAppDestroy() {}

  // What a bridge calls, on the main thread.
  void LoginCB(SDKLoginArgs account);
  void LoginFailCB(int code, std::string message);
  void LogoutCB();
  void PayCB(PayOutcome outcome);
  void ExitGameCB();

  // Answers for which the client has no use.
  virtual void InitCB() {}
  virtual void CheckLoginCB() {}
  virtual void CheckRealNameAuthCB() {}
  virtual void GetUserInfoCB() {}
  virtual void RegisterCB() {}
  virtual void RegisterCancelCB() {}
  virtual void AccountInvalidCB() {}

  bool haveMyOwnExit_ = false;

 private:
  bool focused_ = true;
  Signal<const PayOutcome&> paid_;
  std::vector<PayOutcome> untold_;
  Subscription returnKey_;
  Lifetime life_;
};

inline SDKUtil& Sdk() { return SDKUtil::Instance(); }

/// 0 until the game server has let the player in.
inline int64_t GetSelfGuid() { return Sdk().loginInfo.playerGuid; }

}  // namespace vextor
