// What follows from a build's publisher and platform.
#pragma once

#include <optional>

#include "engine/device/Device.h"
#include "framework/SystemConfig.h"

namespace vextor {

struct Publisher {
  /// Of this build on this device.
  static Publisher Current();

  /// The class of its bridge; empty if the publisher has none for the platform.
  std::string_view Bridge() const;

  /// Under which crashes are reported; empty without a publisher.
  std::string_view CrashReportAppId() const;

  bool UseShareService() const;

  /// The game's own agreement and privacy policy apply, not only those of a store.
  bool OwnChannel() const { return !sdk || *sdk == SdkType::Tamsite; }

  std::optional<SdkType> sdk;  ///< none: a development build
  PlatformKind platform = PlatformKind::Desktop;
};

}  // namespace vextor
