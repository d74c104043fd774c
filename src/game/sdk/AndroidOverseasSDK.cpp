/*
 * Turns the game's calls into those of two overseas publishers, mostly by adding to or replacing
 * steps of AndriodSDK. Changes of the application's state go both to the data service and to the
 * publisher's class. Logout differs between the two: one waits for the service's word, the other
 * signs the client out at once and later ignores that word.
 */
#include "game/sdk/AndroidOverseasSDK.h"

#include "engine/LogSystem.h"
#include "engine/files/Files.h"

namespace vextor {
namespace {

/// 1 at the first start after the installation, when the service asks for its permissions; 0 ever after.
int ReadPermission() {
  // The file's existence is the mark; its content is never read.
  const Path asked = Files::Persistent() / "ReadPermission";
  if (IsFile(asked)) return 0;
  // If the mark cannot be written, this start still returns 1 and the next one asks again.
  if (const auto noted = WriteFile(asked, "0"); !noted) LogSystem::Warn("{0}", noted.error().reason);
  return 1;
}

}  // namespace

void AndroidOverseasSDK::OnLogout(int code) {
  if (code == StatusCode_Success) LogoutCB();
}

void AndroidOverseasSDK::TellState(std::string_view method) const {
  // Until InitDataSDK has succeeded, this first call merely logs a warning; the publisher's class
  // is told regardless.
  android_.CallAndroidDataApi(method, /*needActivity=*/true);
  android_.CallAndroidApi(method);
}

void AndroidVARNELSDK::Start() {
  // ReadPermission leaves its mark while the arguments are being built, so the first start counts
  // as asked even if init then fails.
  android_.CallAndroidApi("init",
                          {true, ids_.merchant_id, ids_.app_id, ids_.server_id, ids_.app_key, ReadPermission()});
}

void AndroidVARNELSDK::StartDataSdk(const std::string& uid) {
  android_.InitDataSDK(uid, ids_, "com.varnelsdk.android.dc.DataCollect",
                       "com.varnelsdk.android.dc.domain.model.DataParamsModel");
}

void AndroidVARNELSDK::CreateRole(int64_t roleid, std::string_view rolename) {
  AndriodSDK::CreateRole(roleid, rolename);
  android_.CallAndroidApi("af_CompleteRegistration");
}

void AndroidVARNELSDK::NotifyZone(int64_t roleid, std::string_view rolename) {
  AndriodSDK::NotifyZone(roleid, rolename);
  android_.CallAndroidApi("af_Login");
}

void AndroidVARNELSDK::RoleLevelUp(int level, int64_t) {
  if (IsAdLevel(level)) android_.CallAndroidApi("af_LevelUp", {level});
}

Result<NativeArgs> AndroidVARNELSDK::PayArgs(const Order& order) const {
  Log(Format("total_fee:{0}", order.price));
  Log(Format("game_money:{0}", order.count));
  // The service takes these by position, so their order must stay. The MyCard channel gets an
  // eleventh value, the currency.
  NativeArgs args{loginInfo.credentials.uid, userName_,  RoleName(),        ids_.server_id, order.price, order.count,
                  order.cpOrderId,           order.name, order.description, order.extension};
  if (channel_.payPlatform == PAY_PLATFORM_VARNEL_MYCARD) args.emplace_back("TWD");
  return args;
}

void AndroidDostraSDK::Logout() {
  AndriodSDK::Logout();
  // The client is signed out without waiting. The service's answer arrives later in OnLogout,
  // which drops it while the uid is empty.
  LogoutCB();
}

/// The service's word on a logout that the client has not waited for comes when nobody is signed in any more.
void AndroidDostraSDK::OnLogout(int code) {
  if (!loginInfo.credentials.uid.empty()) AndroidOverseasSDK::OnLogout(code);
}

void AndroidDostraSDK::UserCenter(std::string_view nickname, std::string_view clientVersion) {
  android_.CallAndroidApi("userCenter", {GameServerId(), std::string(nickname), std::string(clientVersion)});
}

void AndroidDostraSDK::CustomerServiceCenter(std::string_view nickname, std::string_view clientVersion) {
  android_.CallAndroidApi("bugReport", {GameServerId(), std::string(nickname), std::string(clientVersion)});
}

void AndroidDostraSDK::Accrualrecharge(int charge) {
  constexpr int milestones[] = {6, 100, 300, 1000};
  // The charge must equal a milestone: 300 calls "get300dia", while 301 calls nothing.
  if (std::ranges::count(milestones, charge) > 0) android_.CallAndroidApi(Format("get{0}dia", charge));
}

Result<NativeArgs> AndroidDostraSDK::PayArgs(const Order& order) const {
  // The order's identifier stands for the goods, and no price is sent. The five empty strings hold
  // places, so that the extension stays tenth.
  return NativeArgs{
      loginInfo.credentials.uid, order.identifier, PlayerLevel(), GameServerId(), "", "", "", "", "", order.extension};
}

}  // namespace vextor
