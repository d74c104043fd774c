// The bridge of the practice world. Every order counts as paid a moment later; no money is involved.
#pragma once

#include "engine/Json.h"
#include "engine/Text.h"
#include "framework/windows/UIManager.h"
#include "game/account/LoginManager.h"
#include "game/pay/ServerPayData.h"
#include "game/sdk/EditorSDK.h"
#include "practice/server/PayReplies.h"
#include "practice/server/Translated.h"

namespace vextor::practice {

class PracticeSDK : public EditorSDK {
 public:
  explicit PracticeSDK(PracticeServer& server) : server_(server) {}

  void Pay(std::string_view payData) override {
    constexpr double atTheTill = 0.5;
    const Result<OrderInfo> order = FromJson<OrderInfo>(payData);
    if (!order) return PayCB(SDKPayFail{.errorMsg = order.error().reason});
    paying_.After(atTheTill, [this, order = *order] {
      DeliverOrder(server_, ParseNumber<int64_t>(order.cpOrderId).value_or(0));
      PayCB(SDKPaySuccess{order.identifier, order.cpOrderId});
    });
  }

  /// A publisher's service asks before it signs anybody out, and so does this. In the game the settings have asked.
  void Logout() override { AskToSignOut(); }
  void SwitchAccount() override {
    if (LoginManager::InGame()) return EditorSDK::SwitchAccount();
    AskToSignOut();
  }

  void UserCenter(std::string_view, std::string_view) override {
    Windows().ShowPopWarning(Translated("练习世界的账号只是一个名字，无需管理"));
  }
  void CustomerServiceCenter(std::string_view, std::string_view) override {
    Windows().ShowPopWarning(Translated("练习世界没有客服"));
  }

 private:
  static void AskToSignOut() {
    Windows().ShowWarningByIndex("PRACTICE_SIGN_OUT", [] { GameEngine::Instance().Restart(); });
  }

  PracticeServer& server_;
  Lifetime paying_;
};

}  // namespace vextor::practice
