// Where bundles lie, and how they and the files beside them are named.
#pragma once

#include "engine/device/Device.h"
#include "engine/files/Files.h"

namespace vextor {

struct ResUtility {
  /// The bundle folder in each of the three areas, and also the manifest in it.
  static constexpr char AssetBundlesPath[] = "AssetBundles";
  static constexpr char manifestEntry[] = "AssetBundleManifest";
  static constexpr char versionFileName[] = "version.txt";
  static constexpr char signatureFileName[] = "version.txt.sig";
  static constexpr char videoPath[] = "video";

  /// What the application came with.
  static Path StreamingAssetsPath() { return Files::Package() / AssetBundlesPath; }

  /// What updates have installed.
  static Path DocAssetsPath() { return Files::Persistent() / AssetBundlesPath; }

  /// What an unfinished update has fetched.
  static Path TempAssetsPath() { return Files::Temporary() / AssetBundlesPath; }

  /// The platform's word in the addresses of content servers; a desktop has none.
  static std::string_view GetPlatformForAssetBundles(PlatformKind platform);

  /// "UIRes/LoginWindow" is packed in "uires/loginwindow.ab".
  static std::string BundleName(const Path& package);

  static bool IsVideo(std::string_view name) { return name.starts_with("video/"); }

  /// In bundles these are enciphered.
  static bool IsScript(std::string_view asset);
};

}  // namespace vextor
