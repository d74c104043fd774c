// The bridges on an iPhone. The service answers under a name for each callback.
#pragma once

#include "game/sdk/IOSImpl.h"
#include "game/sdk/PhoneBridge.h"

namespace vextor {

// Holds what the iPhone bridges share. A derived bridge adapts it through ZoneId, StartDataSdk and
// OnCallback, which the shared steps call at the right moments.
class IOSBridge : public PhoneBridge {
 public:
  explicit IOSBridge(const Channel& channel) : PhoneBridge(channel) {}

  void Start() override;
  void Login() override;
  void Logout() override { IOSImpl::Logout(); }
  void CreateRole(int64_t roleid, std::string_view rolename) override;
  void NotifyZone(int64_t roleid, std::string_view rolename) override;
  // The order goes on as it came, unread; a call that fails ends the payment as failed.
  void Pay(std::string_view payData) override { FailPayUnless(IOSImpl::Pay(std::string(payData))); }
  void PushLocal(const std::array<std::string, 7>& message) override;
  void ClearLocalMessage() override { IOSImpl::ClearLocalMessage(); }

 protected:
  void OnCallback(std::string_view name, std::string_view json) override;
  // NotifyZone and the report of the signed-in user both take the zone from here, so one override
  // changes them together.
  virtual std::string ZoneId() const { return ids_.server_id; }
  // The application's id goes before the merchant's. Start calls this ahead of InitCB.
  virtual void StartDataSdk() { IOSImpl::InitDataSDK(ids_.app_id, ids_.merchant_id, ids_.app_key); }

 private:
  // Stands in where a login failure brings no number of its own.
  static constexpr int noCode = -1;

  void OnAppResume() override { IOSImpl::AppBecameActive(); }
  void OnAppStop() override { IOSImpl::AppBackGround(); }
  void OnLoginSuccess(const std::string& uid, const std::string& token);
};

/// The publisher's own channel.
class IOSSDK : public IOSBridge {
 public:
  using IOSBridge::IOSBridge;

  // Asked anew each time; a call that fails counts as not passed.
  bool RealNameAuth() const override { return IOSImpl::GetIsRealNameAuth(); }

 private:
  // Adds the exit callback and the end of the data service to the shared handling.
  void OnCallback(std::string_view name, std::string_view json) override;
};

/// It reports the player's first steps to the advertisers.
class IOSVarnelSDK : public IOSBridge {
 public:
  using IOSBridge::IOSBridge;

  void CreateRole(int64_t roleid, std::string_view rolename) override;
  void NotifyZone(int64_t roleid, std::string_view rolename) override;
  // Reports just the levels that IsAdLevel picks; the time is not used.
  void RoleLevelUp(int level, int64_t serverTimeMilliseconds) override;
  void Af_Compolete_Turorial() override { IOSImpl::AppsTrackEvent("af_tutorial_completion", "", 0); }
};

/// Korea. Its zones are the game's own servers.
class IOSDostraSDK : public IOSBridge {
 public:
  using IOSBridge::IOSBridge;

  void Logout() override;
  void Pay(std::string_view payData) override;
  void UserCenter(std::string_view nickname, std::string_view clientVersion) override;
  void CustomerServiceCenter(std::string_view nickname, std::string_view clientVersion) override;
  void GetSecondSR() override { IOSImpl::GetSecondSR(); }
  // The charge is handed over whatever its size, whereas the Android bridge picks the milestones
  // itself.
  void Accrualrecharge(int charge) override { IOSImpl::Accrualrecharge(charge); }

 private:
  void OnCallback(std::string_view name, std::string_view json) override;
  std::string ZoneId() const override { return GameServerId(); }
  // No data service is started here, so Start goes straight on to InitCB.
  void StartDataSdk() override {}
};

}  // namespace vextor
