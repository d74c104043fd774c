#include "practice/PracticePhone.h"

#include "engine/Json.h"
#include "engine/Text.h"
#include "framework/windows/UIManager.h"
#include "game/sdk/AndriodSDK.h"
#include "game/sdk/IOSImpl.h"
#include "game/sdk/ServiceAnswer.h"
#include "practice/server/PayReplies.h"

namespace vextor::practice {
namespace {

using PhoneFields = std::map<std::string, std::string>;
constexpr int phoneSuccess = AndriodSDK::StatusCode_Success;

NativeValue Answered(PracticePhone::Callback callback) {
  NativeServices::Deliver(std::move(callback.name), std::move(callback.json));
  return {};
}

struct Spelling {
  std::string operator()(std::monostate) const { return "null"; }
  std::string operator()(int64_t number) const { return Format("{0}L", number); }
  std::string operator()(NativeObject object) const { return Format("#{0}", object.handle); }
  std::string operator()(const auto& value) const { return ToJson(value); }
};

}  // namespace

std::string PhoneCall::Text() const {
  std::string list;
  for (const NativeValue& arg : args) list += (list.empty() ? "" : ", ") + std::visit(Spelling(), arg);
  return Format("{0}({1})", method, list);
}

PracticePhone::Callback PracticePhone::Envelope(std::string_view type, int code, std::string_view data) {
  return {AndriodSDK::callbackName,
          Format(R"({{"callbackType": "{0}", "code": {1}, "data": {2}}})", type, code, ToJson(std::string(data)))};
}

Result<NativeValue> PracticePhone::Call(const NativeTarget& target, std::string_view method, const NativeArgs& args) {
  const PhoneCall call = calls.emplace_back(PhoneCall{target, std::string(method), args});
  if (const auto next = next_.extract(call.method)) {
    if (!next.mapped()) return Fail("it was told to fail");
    return Answered(*next.mapped());
  }
  if (method == "SaveImage") {
    const size_t successText = target == NativeTarget(IOSImpl::className) ? 1 : 2;
    return SaveImage(std::get<std::string>(args.at(0)), std::get<std::string>(args.at(successText)));
  }
  if (method == "PushLocal" || method == "SDKPushLocal")
    reminders.push_back(std::get<std::vector<std::string>>(args.at(0)));
  if (method == "ClearPushLocal" || method == "ClearLocalMessage") reminders.clear();
  return target == NativeTarget(IOSImpl::className) ? AnswerOnIos(call) : AnswerOnAndroid(call);
}

Result<NativeValue> PracticePhone::AnswerOnAndroid(const PhoneCall& call) {
  const std::string& method = call.method;
  if (method == "new" || method == "getInstance") return NativeValue(NativeObject{++lastObject_});
  if (method == "GetChannelID") return NativeValue(storeChannel);
  if (method == "isLogin") return NativeValue(signedIn_ ? 1 : 0);
  if (method == "init") return Answered(Envelope("Init", phoneSuccess));
  if (method == "isRealNameAuth") {
    return Answered({AndriodSDK::callbackName, R"({"callbackType": "IsRealNameAuth", "code": 10010, "data": [true]})"});
  }
  if (method == "login" || method == "QQlogin" || method == "WXlogin" || method == "CheckAutoLogin") {
    signedIn_ = true;
    return Answered(AndroidLogin());
  }
  if (method == "logout") {
    signedIn_ = false;
    return Answered(Envelope("Logout", phoneSuccess));
  }
  if (method == "pay") {
    // Not every service is told the order's number, but all pass the extension on: the tenth value, or the last of
    // fewer.
    const std::string order = std::get<std::string>(call.args.at(std::min<size_t>(call.args.size(), 10) - 1));
    Pay(order);
    return Answered(Envelope("Pay", phoneSuccess, ToJson(PhoneFields{{"out_trade_no", order}})));
  }
  return NativeValue();
}

Result<NativeValue> PracticePhone::AnswerOnIos(const PhoneCall& call) {
  const std::string& method = call.method;
  if (method == "getIPAddressIOS") return NativeValue(std::get<std::string>(call.args.at(0)) + ",ipv4");
  if (method == "GetIsRealNameAuth") return NativeValue(true);
  if (method == "Login")
    return Answered({"onLoginSuccess", ToJson(PhoneFields{{"userId", uid}, {"userToken", token}})});
  if (method == "Logout") return Answered({"onLogoutSuccess", "{}"});
  if (method == "Pay") {
    const std::string& order = std::get<std::string>(call.args.at(0));
    Pay(ServiceAnswer(order)["cpOrderId"]);
    return Answered({"onPaySuccess", order});
  }
  return NativeValue();
}

/// With the keys of all the services.
PracticePhone::Callback PracticePhone::AndroidLogin() const {
  const PhoneFields account{{"uid", uid},    {"username", "guest" + uid}, {"access_token", token},
                            {"userid", uid}, {"channeltoken", token},     {"sessionid", Format("{0}-session", token)}};
  return Envelope("Login", phoneSuccess, ToJson(account));
}

void PracticePhone::SwitchTo(std::string account) {
  uid = std::move(account);
  Answered(AndroidLogin());
}

void PracticePhone::Pay(const std::string& order) { DeliverOrder(server_, ParseNumber<int64_t>(order).value_or(0)); }

Result<NativeValue> PracticePhone::SaveImage(const Path& picture, const std::string& success) const {
  const auto kept = FilesBelow(Album());
  const Result<> copied = CopyFile(picture, Album() / Format("{0}.png", kept ? kept->size() + 1 : 1));
  if (!copied) return Fail("the picture cannot be copied");
  if (UIManager::Find()) Windows().ShowPopWarning(success);  // in place of a phone's own toast
  return NativeValue();
}

}  // namespace vextor::practice
