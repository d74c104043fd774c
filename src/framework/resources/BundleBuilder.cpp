/*
 * Turns a content folder into loose copies and zip bundles, with a manifest, settings and a
 * version file beside them. BuildBundles checks the target and reads the settings; Build then
 * sends each asset through Sort, which copies it or collects it in bundles_, and packs once all
 * are sorted. What passes through List enters listed_ with hash and size, so WriteVersion has to
 * come last. The first failure ends the build and leaves in place what has been written.
 */
#include "framework/resources/BundleBuilder.h"

#include <boost/json/value.hpp>

#include <map>

#include "engine/Crypto.h"
#include "engine/Json.h"
#include "engine/files/Zip.h"
#include "framework/SystemConfig.h"
#include "framework/resources/ResUtility.h"

namespace vextor {
namespace {

// What is needed before the update is built in; the look that the update screen shares with the game is packed as well.
constexpr std::string_view onlyBuiltIn[] = {"NoUpdate/", "Splash/", "Editor/", "Scripts/GameMessage.bytes"};
constexpr std::string_view alsoBuiltIn[] = {"UIRes/theme.json", "UIRes/PublicUI/", "Fonts/"};

// These are plain prefixes, so a folder needs its slash: "Fonts/" does not match "FontsOld/a.ttf".
bool IsAmong(std::string_view asset, std::span<const std::string_view> beginnings) {
  return std::ranges::any_of(beginnings, [&](std::string_view beginning) { return asset.starts_with(beginning); });
}

/// With the members that only a subject of the game knows.
using Settings = std::map<std::string, JsonValue>;

class Builder {
 public:
  Builder(const BundleOrder& order, Settings settings, std::string scriptKey)
      : order_(order), settings_(std::move(settings)), scriptKey_(std::move(scriptKey)) {
    listed_.version = order.version;
    // Replaces whatever the content's settings say. ResourceLoader deciphers scripts only when
    // this is set.
    settings_["fromBundle"] = true;
  }

  Result<VersionFile> Build(std::span<const Path> assets) {
    for (const Path& asset : assets) {
      if (const auto sorted = Sort(asset.generic_string()); !sorted) return sorted.error();
    }
    std::string manifest;
    // The map yields names in sorted order, so the manifest does not depend on the order in which
    // the assets came.
    for (const auto& [name, entries] : bundles_) {
      if (const auto packed = Pack(name, entries); !packed) return packed.error();
      manifest += name + '\n';
    }
    // The manifest is a zip too, with one entry that holds a bundle name per line. It goes through
    // Pack so that the version file lists it as well.
    const ZipEntry list{ResUtility::manifestEntry, manifest};
    Result<> done = Pack(ResUtility::AssetBundlesPath, {&list, 1});
    if (done) done = WriteFile(order_.package / SystemConfig::asset, ToJson(settings_));
    if (done) done = WriteVersion();
    if (!done) return done.error();
    return listed_;
  }

 private:
  /// Copies the asset, or notes it for its bundle.
  Result<> Sort(const std::string& asset) {
    const Path file = order_.content / asset;
    if (asset.find_first_of("|\n") != asset.npos || !StaysInside(asset))
      return Fail("{0}: not a name for an asset", asset);
    // Build writes this file itself, from settings_.
    if (asset == SystemConfig::asset) return {};
    if (IsAmong(asset, onlyBuiltIn)) return CopyFile(file, order_.package / asset);
    if (ResUtility::IsVideo(asset)) return List(asset, CopyFile(file, folder_ / asset));

    // The entry starts with the file's path; for a script the enciphered bytes take its place.
    ZipEntry entry{asset, file};
    if (ResUtility::IsScript(asset)) {
      auto script = ReadFile(file);
      if (script) script = AesEncrypt(*script, scriptKey_);
      if (!script) return script.error();
      entry.content = *script;
    }
    bundles_[ResUtility::BundleName(PackageOf(asset))].push_back(std::move(entry));
    return IsAmong(asset, alsoBuiltIn) ? CopyFile(file, order_.package / asset) : Result<>();
  }

  /// A folder with a "package.json" is packed whole; any other file alone, with those that differ only in the ending.
  Path PackageOf(Path asset) const {
    // Climbs from the innermost folder, so the nearest "package.json" wins. The loop ends before
    // the content folder itself, where such a file has no effect.
    for (Path folder = asset.parent_path(); !folder.empty(); folder = folder.parent_path()) {
      if (IsFile(order_.content / folder / "package.json")) return folder;
    }
    // "Icons/a.png" and "Icons/a.json" both give "Icons/a" and so share "icons/a.ab".
    return asset.replace_extension();
  }

  Result<> Pack(const std::string& name, std::span<const ZipEntry> entries) {
    return List(name, WriteZip(folder_ / name, entries, Compression::Deflate));
  }

  /// Enters a file into the version file, provided that it has been written.
  Result<> List(const std::string& name, const Result<>& written) {
    if (!written) return written;
    // The hash is of the file as written, compressed bytes included, since that is what
    // InstalledFiles later checks.
    const auto hash = HexDigestOfFile(Digest::Sha256, folder_ / name);
    if (!hash) return hash.error();
    listed_.Set({.name = name, .hash = *hash, .size = std::filesystem::file_size(folder_ / name)});
    return {};
  }

  Result<> WriteVersion() const {
    const std::string text = listed_.Text();
    const Result<> written = WriteFile(folder_ / ResUtility::versionFileName, text);
    if (!written || order_.signingKey.empty()) return written;
    const auto signature = Sign(text, order_.signingKey);
    if (!signature) return signature.error();
    return WriteFile(folder_ / ResUtility::signatureFileName, *signature);
  }

  const BundleOrder& order_;
  // Has to stay below order_, from which it is initialised.
  const Path folder_ = order_.package / ResUtility::AssetBundlesPath;
  Settings settings_;
  const std::string scriptKey_;
  std::map<std::string, std::vector<ZipEntry>> bundles_;
  VersionFile listed_;
};

}  // namespace

Result<VersionFile> BuildBundles(const BundleOrder& order) {
  // For a folder that does not exist, is_empty sets the error code, and the build goes on.
  if (std::error_code absent; !std::filesystem::is_empty(order.package, absent) && !absent) {
    return Fail("{0} is not empty", order.package.string());
  }
  const auto text = ReadFile(order.content / SystemConfig::asset);
  if (!text) return text.error();
  const auto settings = FromJson<SystemConfig>(*text);
  if (!settings) return Fail("{0}: {1}", SystemConfig::asset, settings.error().reason);
  // The same text is read twice: SystemConfig gives the script key, while the map keeps members
  // that SystemConfig does not know, so that writing them back loses none.
  const auto members = FromJson<Settings>(*text);
  if (!members) return Fail("{0}: {1}", SystemConfig::asset, members.error().reason);
  const auto assets = FilesBelow(order.content);
  if (!assets) return assets.error();
  return Builder(order, *members, settings->scriptKey).Build(*assets);
}

}  // namespace vextor
