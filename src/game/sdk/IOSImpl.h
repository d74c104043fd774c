// All that the native side of an iPhone must offer: one class with these methods, and "getIPAddressIOS", which
// NetworkSystem asks for a server's address.
#pragma once

#include "engine/device/NativeServices.h"

namespace vextor {

class IOSImpl {
  using Text = const std::string&;

  static Result<NativeValue> Call(std::string_view method, const NativeArgs& args = {}) {
    return NativeServices::Call(className, method, args);
  }

 public:
  static constexpr char className[] = "IOSImpl";

  /// The name to which the native side addresses its callbacks.
  static void SetListener(Text listener) { Call("SetListener", {listener}); }
  static void Init() { Call("Init"); }
  static void Exit() { Call("Exit"); }
  static void AppBackGround() { Call("AppBackGround"); }
  static void AppBecameActive() { Call("AppBecameActive"); }

  // The account

  static Result<NativeValue> Login() { return Call("Login"); }
  static void Logout() { Call("Logout"); }
  static bool GetIsRealNameAuth() {
    const auto passed = NativeServices::Ask<bool>(className, "GetIsRealNameAuth");
    return passed && *passed;
  }
  static void UserCenter(Text serverid, Text nickname, Text version) {
    Call("UserCenter", {serverid, nickname, version});
  }
  static void CustomCenter(Text serverid, Text nickname, Text version) {
    Call("CustomCenter", {serverid, nickname, version});
  }

  // Reports

  static void InitDataSDK(Text gameid, Text cpid, Text appKey) { Call("InitDataSDK", {gameid, cpid, appKey}); }
  static void SetCurrentUser(Text uid, Text serverid) { Call("SetCurrentUser", {uid, serverid}); }
  static void StopDataSdk() { Call("StopDataSdk"); }
  static void NotifyZone(Text serverid, Text servername, Text roleid, Text rolename) {
    Call("NotifyZone", {serverid, servername, roleid, rolename});
  }
  static void CreateRole(Text roleid, Text rolename) { Call("CreateRole", {roleid, rolename}); }
  static void EnterGame() { Call("EnterGame"); }
  static void UpdateRole() { Call("UpdateRole"); }
  static void AppsTrackEvent(Text type, Text value1, int value2) { Call("AppsTrackEvent", {type, value1, value2}); }
  static void GetSecondSR() { Call("GetSecondSR"); }
  static void Accrualrecharge(int charge) { Call("Accrualrecharge", {charge}); }

  // Payment

  static Result<NativeValue> Pay(Text payData) { return Call("Pay", {payData}); }
  static Result<NativeValue> Pay(Text payData, Text serverid, int level) {
    return Call("Pay", {payData, serverid, level});
  }

  // The phone's own services

  static void SDKPushLocal(const std::vector<std::string>& message) { Call("SDKPushLocal", {message}); }
  static void ClearLocalMessage() { Call("ClearLocalMessage"); }
  /// The phone shows one of the three texts; the last when it may not use the album.
  static Result<NativeValue> SaveImage(Text fromPath, Text success, Text failure, Text needsSetting) {
    return Call("SaveImage", {fromPath, success, failure, needsSetting});
  }
};

}  // namespace vextor
