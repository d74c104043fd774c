#include "game/sdk/Publisher.h"

#include "framework/GameEngine.h"

namespace vextor {
namespace {

struct Bridges {
  SdkType sdk;
  std::string_view android, ios;
};

constexpr Bridges bridges[] = {
    {SdkType::Veruriv, "AndroidUnionSDK"},
    {SdkType::Tamsite, "AndriodSDK", "IOSSDK"},
    {SdkType::Halvorn, "AndroidCPSSDK"},
    {SdkType::Varnel, "AndroidVARNELSDK", "IOSVarnelSDK"},
    {SdkType::Dostra, "AndroidDostraSDK", "IOSDostraSDK"},
    {SdkType::VarnelMyCard, "AndroidVARNELMYCARDSDK"},
};

}  // namespace

Publisher Publisher::Current() {
  const SystemConfig& config = GameEngine::Instance().config;
  return {config.useSdk ? std::optional(config.sdktype) : std::nullopt, Device::Facts().platform};
}

std::string_view Publisher::Bridge() const {
  if (!sdk || platform == PlatformKind::Desktop) return "EditorSDK";
  const auto* row = std::ranges::find(bridges, *sdk, &Bridges::sdk);
  if (row == std::end(bridges)) return {};
  return platform == PlatformKind::Android ? row->android : row->ios;
}

std::string_view Publisher::CrashReportAppId() const {
  if (!sdk) return {};
  if (platform == PlatformKind::Android) {
    if (sdk == SdkType::Dostra) return "vextor-android-kr";
    if (sdk == SdkType::Varnel || sdk == SdkType::VarnelMyCard) return "vextor-android-tw";
  }
  return "vextor-android-cn";
}

bool Publisher::UseShareService() const {
  return !sdk || (platform != PlatformKind::Desktop && sdk == SdkType::Tamsite);
}

}  // namespace vextor
