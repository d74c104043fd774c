// The Android bridges of the two overseas publishers.
#pragma once

#include "game/sdk/AndriodSDK.h"

namespace vextor {

/// Their services have no exit dialog, and want to know when the application comes and goes.
class AndroidOverseasSDK : public AndriodSDK {
 public:
  using AndriodSDK::AndriodSDK;

  void ExitGame() override {}

 protected:
  void OnLogout(int code) override;

 private:
  void OnAppResume() override { TellState("appOnline"); }
  void OnAppStop() override { TellState("appOffline"); }
  void OnAppDestroy() override { TellState("appDestory"); }
  void TellState(std::string_view method) const;
};

/// The store edition and the one that pays by card. Both report the player's first steps to the advertisers.
class AndroidVARNELSDK : public AndroidOverseasSDK {
 public:
  using AndroidOverseasSDK::AndroidOverseasSDK;

  void Start() override;
  void CreateRole(int64_t roleid, std::string_view rolename) override;
  void NotifyZone(int64_t roleid, std::string_view rolename) override;
  void RoleLevelUp(int level, int64_t serverTimeMilliseconds) override;
  void Af_Compolete_Turorial() override { android_.CallAndroidApi("af_CompleteTutorial"); }

 private:
  Result<NativeArgs> PayArgs(const Order& order) const override;
  NativeArgs Zone() const override { return {ids_.server_id, std::string(channel_.zoneName)}; }
  void StartDataSdk(const std::string& uid) override;
};

/// Korea. Its zones are the game's own servers.
class AndroidDostraSDK : public AndroidOverseasSDK {
 public:
  using AndroidOverseasSDK::AndroidOverseasSDK;

  void Start() override { android_.CallAndroidApi("init", {true, "", ids_.app_id, "", ids_.app_key}); }
  void Logout() override;
  void UserCenter(std::string_view nickname, std::string_view clientVersion) override;
  void CustomerServiceCenter(std::string_view nickname, std::string_view clientVersion) override;
  void GetSecondSR() override { android_.CallAndroidApi("getSecondSR"); }
  void Accrualrecharge(int charge) override;

 private:
  Result<NativeArgs> PayArgs(const Order& order) const override;
  void OnLogout(int code) override;
  NativeArgs Zone() const override { return {GameServerId(), ""}; }
  void StartDataSdk(const std::string&) override {}
};

}  // namespace vextor
