// Joint operation: one service in front of many stores, each with a channel number and login screens of its own.
#pragma once

#include "game/sdk/AndriodSDK.h"

namespace vextor {

class AndroidUnionSDK : public AndriodSDK {
 public:
  using AndriodSDK::AndriodSDK;

  /// The service starts by itself.
  void Start() override { haveMyOwnExit_ = true; }

  int GetChannelID() const override { return android_.CallAndroidApiInt("GetChannelID"); }
  bool IsYYB() const override;
  bool IsSDKLogin() const override { return android_.CallAndroidApiInt("isLogin") == 1; }

  void Login() override;
  void LoginWith(YybAccount account) override;
  void Logout() override;
  void GetUserInfo() override {}
  void CheckRealNameAuth() override {}

  void CreateRole(int64_t, std::string_view) override { android_.CallAndroidApi("createRole"); }
  void NotifyZone(int64_t, std::string_view) override { android_.CallAndroidApi("chooseServer"); }
  void RoleLevelUp(int level, int64_t serverTimeMilliseconds) override;

 private:
  static constexpr int StatusCode_Canceled2 = -202, StatusCode_LoginCancel = -103, StatusCode_LoginClose = -105;

  void SetRoleInfo(const RoleInfo& role) override;
  Result<NativeArgs> PayArgs(const Order& order) const override;
  void StartDataSdk(const std::string& uid) override;
  void OnLogin(int code, const std::string& data) override;
  void OnLoginFail(int code, const std::string& data) override;
  void OnLogout(int code) override;
  void OnPay(int code, const std::string& data) override;

  std::optional<YybAccount> platform_;  // whose login screen opens; none: the publisher's
  std::string lastuid_;                 // by which a change of account inside the service is noticed
};

}  // namespace vextor
