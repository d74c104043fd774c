/*
 * Reaches the phone's Java classes by class and method name, with NativeServices making each call.
 * Publisher calls go to the class named in jarClassName_. The data service is an object instead:
 * InitDataSDK fetches it, sets it up and keeps it in dataSdk_, and CallAndroidDataApi drops its
 * calls until that has succeeded.
 */
#include "game/sdk/AndroidImpl.h"

#include "engine/LogSystem.h"

namespace vextor {
namespace {

constexpr char imageSaver[] = "com.example.saveimagelibrary.SaveImageActivity";

}  // namespace

Result<NativeValue> AndroidImpl::CallAndroidApi(std::string_view apiName, const NativeArgs& args) const {
  return NativeServices::Call(jarClassName_, apiName, args);
}

int AndroidImpl::CallAndroidApiInt(std::string_view apiName, const NativeArgs& args) const {
  // A 0 can also be a real answer, so callers must treat both alike.
  const auto number = NativeServices::Ask<int32_t>(jarClassName_, apiName, args);
  return number ? *number : 0;
}

void AndroidImpl::InitDataSDK(const std::string& uid, const PublisherIds& ids, const std::string& dataSdkClass,
                              const std::string& dataParamClass) {
  const auto service = NativeServices::Ask<NativeObject>(dataSdkClass, "getInstance");
  // Without a service, params takes over its failure, so the one test below covers both steps.
  const auto params = service ? NativeServices::Ask<NativeObject>(dataParamClass, "new") : service;
  if (!params) return;
  NativeServices::Call(*params, "setMerchant_id", {ids.merchant_id});
  NativeServices::Call(*params, "setApp_id", {ids.app_id});
  NativeServices::Call(*params, "setServer_id", {ids.server_id});
  NativeServices::Call(*params, "setUid", {uid});
  // The service is kept after dCInit has gone through. If a repeated call fails, the object from
  // the earlier success stays in use.
  if (NativeServices::Call(*service, "dCInit", {NativeServices::activity, *params})) dataSdk_ = *service;
}

void AndroidImpl::CallAndroidDataApi(std::string_view apiName, bool needActivity) const {
  if (!dataSdk_) return LogSystem::Warn("data sdk not init yet! {0}", apiName);
  NativeServices::Call(*dataSdk_, apiName, needActivity ? NativeArgs{NativeServices::activity} : NativeArgs{});
}

Result<NativeValue> AndroidImpl::SaveImage(std::string fromPath, std::string saveName, std::string success,
                                           std::string failure) {
  return NativeServices::Call(imageSaver, "SaveImage", {fromPath, saveName, success, failure});
}

void AndroidImpl::CopyToBoardCast(std::string text) {
  NativeServices::Call(imageSaver, "copyTextToClipboard", {NativeServices::activity, text});
}

}  // namespace vextor
