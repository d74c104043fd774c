// The bridge to the publisher's own service on Android, and the base of all other Android bridges. Every operation is
// a static method of one class; every answer is an envelope {"callbackType", "code", "data"}.
#pragma once

#include "game/sdk/AndroidImpl.h"
#include "game/sdk/PhoneBridge.h"

namespace vextor {

class AndriodSDK : public PhoneBridge {
 public:
  static constexpr char callbackName[] = "OnTamsiteSdkCallback";
  static constexpr int StatusCode_Success = 10010, StatusCode_Failed = 200, StatusCode_Canceled = -200;

  explicit AndriodSDK(const Channel& channel) : PhoneBridge(channel), android_(channel.jarClassName) {}

  void Start() override;
  void InitXinGe() override { android_.CallAndroidApi("initXinge"); }

  void Login() override { BeginLogin("login"); }
  void CheckLogin() override { BeginLogin("CheckAutoLogin"); }
  void Logout() override { android_.CallAndroidApi("logout"); }
  void GetUserInfo() override { android_.CallAndroidApi("getUserInfo"); }
  void CheckRealNameAuth() override { android_.CallAndroidApi("isRealNameAuth"); }
  bool RealNameAuth() const override { return !AsksRealName() || isRealNameAuth_; }
  void ExitGame() override { android_.CallAndroidApi("exit"); }

  void CreateRole(int64_t roleid, std::string_view rolename) override;
  void NotifyZone(int64_t roleid, std::string_view rolename) override;

  void Pay(std::string_view payData) final;

  void PushLocal(const std::array<std::string, 7>& message) override;
  void ClearLocalMessage() override { android_.CallAndroidApi("ClearPushLocal"); }

 protected:
  /// What the services want of an order.
  struct Order {
    int price;  ///< in hundredths
    int count, money;
    std::string identifier, cpOrderId, name, description, extension, url, sign;
  };

  virtual Result<NativeArgs> PayArgs(const Order& order) const;
  /// The zone's id and name for NotifyZone.
  virtual NativeArgs Zone() const;
  /// After every login.
  virtual void StartDataSdk(const std::string& uid);

  virtual void OnLogin(int code, const std::string& data);
  virtual void OnLoginFail(int code, const std::string& data) { LoginFailCB(code, data); }
  virtual void OnLogout(int code);
  virtual void OnPay(int code, const std::string& data);

  /// The player is back from the service's sign-in. A server's answer may still be awaited.
  static void StopSignInWait();
  /// A login that does not begin has failed.
  void BeginLogin(std::string_view method);
  static std::string RoleName();

  AndroidImpl android_;
  std::string userName_;  // of the publisher's account

 private:
  void OnCallback(std::string_view name, std::string_view json) final;
  void Route(const std::string& type, int code, const std::string& data);
  void OnInit(int code, const std::string& data);
  bool AsksRealName() const { return channel_.loginType == LOGIN_TMSRGAME; }
  static Result<Order> ReadOrder(std::string_view payData);

  bool isRealNameAuth_ = false;
};

}  // namespace vextor
