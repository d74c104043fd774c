/*
 * Names platforms and bundles and recognises scripts; case is lowered first, so "Scripts/a.lua"
 * and "scripts/a.lua" both count as scripts, and paths differing only in case share a bundle name.
 */
#include "framework/resources/ResUtility.h"

#include "engine/Text.h"

namespace vextor {

std::string_view ResUtility::GetPlatformForAssetBundles(PlatformKind platform) {
  switch (platform) {
    case PlatformKind::Android: return "Android";
    case PlatformKind::Ios: return "iOS";
    case PlatformKind::Desktop: break;
  }
  return "";
}

std::string ResUtility::BundleName(const Path& package) { return ToLower(package.generic_string()) + ".ab"; }

bool ResUtility::IsScript(std::string_view asset) { return ToLower(asset).starts_with("scripts/"); }

}  // namespace vextor
