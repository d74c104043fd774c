#include "game/sdk/PhoneBridge.h"

#include "engine/LogSystem.h"
#include "engine/lua/Override.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

PhoneBridge::PhoneBridge(const Channel& channel)
    : channel_(channel),
      ids_(PublisherSettings::IdsOf(channel.bridge)),
      listening_(NativeServices::Instance().delivered.Connect(std::bind_front(&PhoneBridge::OnCallback, this))) {}

void PhoneBridge::InitCB() { Overridden<"SDKUtil.InitCB">(static_cast<SDKUtil*>(this)); }

void PhoneBridge::SignedIn(std::string uid, std::string token, std::string sessionid) {
  LoginCB({.loginType = channel_.loginType,
           .uid = std::move(uid),
           .token = std::move(token),
           .channel = std::to_string(GetChannelID()),
           .sessionid = std::move(sessionid),
           .appid = ids_.app_id});
}

void PhoneBridge::PayFailCB(SDKPayFail failure) {
  if (failure.errorMsg.empty() && !failure.errorCode.empty()) {
    if (!ServerDataManager::Find()) return PayCB(SDKPayFail{failure.identifier, failure.cpOrderId});  // no texts yet
    failure.errorMsg = LocalizedDataTool::GetString("RECHARGE_FAIL");
  }
  PayCB(std::move(failure));
}

void PhoneBridge::FailPayUnless(const Result<NativeValue>& taken) {
  if (taken) return;
  LogSystem::Error("the payment does not begin: {0}", taken.error().reason);
  PayFailCB({});
}

int PhoneBridge::PlayerLevel() { return Mirror<ServerPlayerData>().level(); }

}  // namespace vextor
