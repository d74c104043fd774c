// What the bridges to all publishers' services on phones have in common.
#pragma once

#include "engine/device/NativeServices.h"
#include "game/sdk/PublisherSettings.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

/// One edition of one publisher on one platform, as the servers know it.
struct Channel {
  std::string_view bridge;  ///< its name in client.bridges and in the settings
  int id;
  LoginType loginType;
  PayPlatform payPlatform;
  std::string_view zoneName;
  std::string_view jarClassName = {};  ///< on Android
};

class PhoneBridge : public SDKUtil {
 public:
  /// Sets the service up; once, right after the bridge is made.
  virtual void Start() = 0;

  int GetChannelID() const override { return channel_.id; }
  PayPlatform GetPayPlatformId() const override { return channel_.payPlatform; }
  bool IsSDKLogin() const override { return true; }
  void SwitchAccount() override { Logout(); }

 protected:
  explicit PhoneBridge(const Channel& channel);

  void InitCB() override;

  /// What the service says, under the name of a callback.
  virtual void OnCallback(std::string_view name, std::string_view json) = 0;

  /// Goes on with the login as this channel's.
  void SignedIn(std::string uid, std::string token, std::string sessionid = {});

  /// Ends an order that has failed. Without a message the player is told in the game's own words.
  void PayFailCB(SDKPayFail failure);
  /// Ends it if the service has not taken it, for then no answer will come.
  void FailPayUnless(const Result<NativeValue>& taken);

  /// The game server that the player is on; "0" before that.
  std::string GameServerId() const { return std::to_string(loginInfo.serverID); }
  static int PlayerLevel();

  /// The levels of which the advertisers want to hear.
  static bool IsAdLevel(int level) { return level == 10 || level == 20; }

  const Channel channel_;
  const PublisherIds ids_;

 private:
  Subscription listening_;
};

}  // namespace vextor
