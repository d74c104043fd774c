#include "framework/resources/ResUtility.h"

#include <boost/algorithm/string/case_conv.hpp>
#include <boost/algorithm/string/predicate.hpp>

namespace vextor {

std::string_view ResUtility::GetPlatformForAssetBundles(PlatformKind platform) {
  switch (platform) {
    case PlatformKind::Android: return "Android";
    case PlatformKind::Ios: return "iOS";
    case PlatformKind::Desktop: break;
  }
  return "";
}

std::string ResUtility::BundleName(const Path& package) {
  return boost::to_lower_copy(package.generic_string(), std::locale::classic()) + ".ab";
}

bool ResUtility::IsScript(std::string_view asset) {
  return boost::istarts_with(asset, "Scripts/", std::locale::classic());
}

}  // namespace vextor
