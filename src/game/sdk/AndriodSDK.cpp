#include "game/sdk/AndriodSDK.h"

#include <cmath>

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "framework/event/EventSystem.h"
#include "framework/windows/WindowEvents.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/sdk/ServiceAnswer.h"

namespace vextor {

void AndriodSDK::Start() {
  haveMyOwnExit_ = true;
  android_.CallAndroidApi("init", {true, ids_.merchant_id, ids_.app_id, ids_.server_id, ids_.app_key});
  InitXinGe();
}

void AndriodSDK::BeginLogin(std::string_view method) {
  if (const auto begun = android_.CallAndroidApi(method); !begun) OnLoginFail(StatusCode_Failed, begun.error().reason);
}

void AndriodSDK::StartDataSdk(const std::string& uid) {
  android_.CallAndroidApi("InitDataSdk", {uid, ids_.merchant_id, ids_.app_id, ids_.server_id, ids_.app_key});
}

void AndriodSDK::CreateRole(int64_t roleid, std::string_view rolename) {
  android_.CallAndroidApi("createRole", {std::string(rolename), std::to_string(roleid)});
}

void AndriodSDK::NotifyZone(int64_t roleid, std::string_view rolename) {
  NativeArgs args = Zone();
  args.insert(args.end(), {std::to_string(roleid), std::string(rolename)});
  android_.CallAndroidApi("notifyZone", args);
}

/// The CPS channel reports the own channel's zone too.
NativeArgs AndriodSDK::Zone() const {
  return {PublisherSettings::IdsOf("AndriodSDK").server_id, std::string(channel_.zoneName)};
}

void AndriodSDK::PushLocal(const std::array<std::string, 7>& message) {
  android_.CallAndroidApi("PushLocal", {std::vector(message.begin(), message.end()), true});
}

std::string AndriodSDK::RoleName() { return Mirror<ServerPlayerData>().name(); }

void AndriodSDK::Pay(std::string_view payData) {
  const Result<Order> order = ReadOrder(payData);
  const Result<NativeArgs> args = order ? PayArgs(*order) : order.error();
  FailPayUnless(args ? android_.CallAndroidApi("pay", *args) : args.error());
}

Result<AndriodSDK::Order> AndriodSDK::ReadOrder(std::string_view payData) {
  const ServiceAnswer order(payData);
  const auto whole = [&](std::string_view key) -> std::optional<int> {
    const auto number = ParseNumber<double>(order[key]);
    if (!number || !(std::abs(*number) < std::numeric_limits<int>::max())) return std::nullopt;
    return static_cast<int>(std::lround(*number));
  };
  const auto price = whole("goodsPrice"), count = whole("goodsNum"), money = whole("goodsMoney");
  if (!price || !count || !money) return Fail("an amount of the order is no number");
  return Order{.price = *price,
               .count = *count,
               .money = *money,
               .identifier = order["identifier"],
               .cpOrderId = order["cpOrderId"],
               .name = order["goodsName"],
               .description = order["goodsDes"],
               .extension = order["extension"],
               .url = order["url"],
               .sign = order["ordersign"]};
}

Result<NativeArgs> AndriodSDK::PayArgs(const Order& order) const {
  const auto uid = ParseNumber<int64_t>(loginInfo.credentials.uid);
  if (!uid) return Fail("the account's uid is no number");
  return NativeArgs{*uid,        userName_,       RoleName(), ids_.server_id,    order.price,
                    order.money, order.cpOrderId, order.name, order.description, order.extension,
                    order.url,   order.sign};
}

void AndriodSDK::OnCallback(std::string_view name, std::string_view json) {
  if (name != callbackName) return;
  const ServiceAnswer envelope(json);
  const std::string type = envelope["callbackType"];
  const auto code = ParseNumber<int>(envelope["code"]);
  if (!type.empty() && code) return Route(type, *code, envelope["data"]);
  LogSystem::Error("{0}: a broken envelope", name);
  if (type == "Pay") PayFailCB({});
}

void AndriodSDK::Route(const std::string& type, int code, const std::string& data) {
  Log(Format("callback {0}, code {1}", type, code));
  const bool success = code == StatusCode_Success;
  if (type == "Login") return OnLogin(code, data);
  if (type == "LoginFail") return OnLoginFail(code, data);
  if (type == "Logout") return OnLogout(code);
  if (type == "Pay") return OnPay(code, data);
  if (type == "Init") return OnInit(code, data);
  if (type == "JustLog") return Log(data);
  if (type == "NotPayExit" || (type == "Exit" && success)) return ExitGameCB();
  if (type == "IsRealNameAuth" && success) isRealNameAuth_ = ServiceAnswer::FirstIsTrue(data);
}

void AndriodSDK::StopSignInWait() {
  InvokeEvent(MessageDefine::StopTurningWait, TurningWaitWindowArg{TurningStyle::SignInTurning});
}

void AndriodSDK::OnInit(int code, const std::string& data) {
  if (code != StatusCode_Success) return LogSystem::Warn("the publisher's service did not start: {0} {1}", code, data);
  Log(Format("started: {0}, channel {1}", data, GetChannelID()));
  InitCB();
}

void AndriodSDK::OnLogin(int code, const std::string& data) {
  StopSignInWait();
  if (code != StatusCode_Success) return;
  const ServiceAnswer account(data);
  const std::string uid = account["uid"];
  if (uid.empty()) return OnLoginFail(StatusCode_Failed, "no uid");
  userName_ = account["username"];
  Log(Format("uid {0}, user {1}", uid, userName_));
  SignedIn(uid, account["access_token"]);
  if (AsksRealName()) CheckRealNameAuth();
  StartDataSdk(uid);
}

void AndriodSDK::OnLogout(int code) {
  if (code == StatusCode_Success) LogoutCB();
  android_.CallAndroidApi("StopDataSdk");
}

void AndriodSDK::OnPay(int code, const std::string& data) {
  const ServiceAnswer receipt(data);
  if (code == StatusCode_Canceled) return PayCB(SDKPayCancel{});
  if (code == StatusCode_Success) return PayCB(SDKPaySuccess{.cpOrderId = receipt["out_trade_no"]});
  PayFailCB({.cpOrderId = receipt["out_trade_no"], .errorCode = std::to_string(code), .errorMsg = receipt["message"]});
}

}  // namespace vextor
