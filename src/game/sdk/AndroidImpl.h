// The calls into an Android phone's classes: the publisher's service, its data service and the picture saver.
#pragma once

#include <optional>

#include "engine/device/NativeServices.h"
#include "game/sdk/PublisherSettings.h"

namespace vextor {

class AndroidImpl {
 public:
  explicit AndroidImpl(std::string_view jarClassName) : jarClassName_(jarClassName) {}

  // Static methods of the publisher's class.
  Result<NativeValue> CallAndroidApi(std::string_view apiName, const NativeArgs& args = {}) const;
  /// 0 when the call fails.
  int CallAndroidApiInt(std::string_view apiName, const NativeArgs& args = {}) const;

  void InitDataSDK(const std::string& uid, const PublisherIds& ids, const std::string& dataSdkClass,
                   const std::string& dataParamClass);
  void CallAndroidDataApi(std::string_view apiName, bool needActivity) const;

  /// Into the album. The phone shows one of the two texts.
  static Result<NativeValue> SaveImage(std::string fromPath, std::string saveName, std::string success,
                                       std::string failure);
  static void CopyToBoardCast(std::string text);

 private:
  std::string jarClassName_;
  std::optional<NativeObject> dataSdk_;
};

}  // namespace vextor
