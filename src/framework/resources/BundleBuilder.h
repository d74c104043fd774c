// Packs a folder of content into what an application is installed with and a content server hands out.
#pragma once

#include "framework/resources/VersionFile.h"

namespace vextor {

struct BundleOrder {
  Path content;  ///< plain assets, with their settings in "Data/SystemConfig.json"
  Path package;  ///< gets the built-in assets and the folder "AssetBundles"
  int version = 1;
  std::string signingKey;  ///< a private key in PEM form; empty: the version file is not signed
};

/// The same content gives the same bytes, so an update holds only what has changed. Returns what it has listed.
[[nodiscard]] Result<VersionFile> BuildBundles(const BundleOrder& order);

}  // namespace vextor
