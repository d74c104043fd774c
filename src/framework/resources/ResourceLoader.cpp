#include "framework/resources/ResourceLoader.h"

#include <sstream>
#include <unordered_set>

#include "engine/Crypto.h"
#include "engine/files/Zip.h"
#include "engine/scene/SceneAssets.h"
#include "framework/GameEngine.h"
#include "framework/LocalizationPath.h"
#include "framework/resources/AssetPath.h"
#include "framework/resources/ResUtility.h"

namespace vextor {
namespace {

Result<std::string> ReadManifest(const Path& folder) {
  const auto bundle = ZipReader::Open(folder / ResUtility::AssetBundlesPath);
  if (!bundle) return bundle.error();
  return bundle->Read(ResUtility::manifestEntry);
}

/// The bundles of a manifest, as a source of assets.
class Bundles {
 public:
  Bundles(const std::string& manifest, std::string scriptKey) : scriptKey_(std::move(scriptKey)) {
    std::istringstream lines(manifest);
    for (std::string name; std::getline(lines, name);) names_.insert(name);
  }

  /// An asset is in the bundle of its own name, or in that of a folder above it.
  std::optional<std::string> operator()(std::string_view asset) const {
    if (!StaysInside(asset)) return std::nullopt;
    for (Path package = Path(asset).replace_extension(); !package.empty(); package = package.parent_path()) {
      const std::string bundle = ResUtility::BundleName(package);
      if (!names_.contains(bundle)) continue;
      if (auto bytes = ReadNewest(bundle, std::string(asset))) return bytes;
    }
    return std::nullopt;
  }

 private:
  // An update that adds no bundle leaves the manifest as it is, so the updated folder comes first whichever was read.
  std::optional<std::string> ReadNewest(const std::string& bundle, const std::string& asset) const {
    if (const Path updated = ResUtility::DocAssetsPath() / bundle; IsFile(updated)) {
      auto bytes = Read(updated, asset);
      if (bytes) return std::move(*bytes);
      LogSystem::Error("Bundle load error! filename :{0} ({1})", updated.string(), bytes.error().reason);
    }
    auto bytes = Read(ResUtility::StreamingAssetsPath() / bundle, asset);
    if (bytes) return std::move(*bytes);
    LogSystem::Error("Bundle load error! filename :{0} ({1})", bundle, bytes.error().reason);
    return std::nullopt;
  }

  /// Nothing when the bundle is sound but has no such asset.
  Result<std::optional<std::string>> Read(const Path& file, const std::string& asset) const {
    const auto bundle = ZipReader::Open(file);
    if (!bundle) return bundle.error();
    if (!bundle->Has(asset)) return std::optional<std::string>();
    auto bytes = bundle->Read(asset);
    if (bytes && ResUtility::IsScript(asset)) bytes = AesDecrypt(*bytes, scriptKey_);
    if (!bytes) return bytes.error();
    return std::optional(std::move(*bytes));
  }

  std::string scriptKey_;
  std::unordered_set<std::string> names_;
};

SharedClip FindClip(AssetCache<AudioClip>& clips, const std::string& path) {
  const SharedClip packed = clips.Find(path + ".ogg");
  return packed ? packed : clips.Find(path + ".wav");
}

}  // namespace

ResourceLoader::ResourceLoader()
    : unloading_(GameEngine::Instance().unloadUnused.Connect([this] { ReleaseAudio(); })) {}

ResourceLoader::~ResourceLoader() { Assets::UseBundles({}); }

Result<> ResourceLoader::InitManifest() {
  const bool updated = IsFile(ResUtility::DocAssetsPath() / ResUtility::AssetBundlesPath);
  const auto manifest = ReadManifest(updated ? ResUtility::DocAssetsPath() : ResUtility::StreamingAssetsPath());
  if (!manifest) return manifest.error();
  Assets::UseBundles(Bundles(*manifest, GameEngine::Instance().config.scriptKey));
  return {};
}

std::optional<std::string> ResourceLoader::GetScript(std::string_view name) {
  return Assets::Read(Format("Scripts/{0}.lua", name));
}

std::optional<std::string> ResourceLoader::LoadByteFile(std::string_view name) {
  return Assets::Read(Format("Scripts/BattleLib/{0}.bytes", name));
}

std::optional<std::string> ResourceLoader::LoadXML(std::string_view name) {
  return Assets::ReadBuiltIn(Format("Editor/ExcelConvert/XML/{0}.xml", name));
}

std::optional<std::string> ResourceLoader::GetResourceGameData(std::string_view name) {
  return Assets::Read(Format("GameData/{0}.json", name));
}

std::optional<std::string> ResourceLoader::GetLocalizationResourceGameData(std::string_view name) {
  return LocalizationPath::Find(name, [](auto& file) { return Assets::Read(Format("GameData/{0}.txt", file)); });
}

SharedClip ResourceLoader::GetAudio(std::string_view name) {
  return FindClip(Instance().sounds_, Format("Audio/{0}", name));
}

SharedClip ResourceLoader::GetBGM(std::string_view name) {
  return FindClip(Instance().music_, Format("BGM/{0}", name));
}

Routine ResourceLoader::LoadUISpineAsyn(std::string_view name) {
  return SceneAssets::Instance().figures.Preload(AssetPath::UISpine(name));
}

Routine ResourceLoader::LoadHeroUISpineAsyn(std::string_view name, int fashion) {
  return SceneAssets::Instance().figures.Preload(AssetPath::HeroUISpine(name, fashion));
}

Routine ResourceLoader::LoadBattleSpineAsyn(std::string_view name, int fashion) {
  return SceneAssets::Instance().figures.Preload(AssetPath::BattleSpine(name, fashion));
}

Path ResourceLoader::GetVideoPath(std::string_view fileName) {
  if (!StaysInside(fileName)) return {};
  const Path unpacked = ResUtility::DocAssetsPath() / fileName;
  if (IsFile(unpacked)) return unpacked;
  const Path loose = Files::Package() / fileName;  // in content that is run without bundles
  return IsFile(loose) ? loose : ResUtility::StreamingAssetsPath() / fileName;
}

bool ResourceLoader::ReleaseAudio() { return sounds_.Sweep() + music_.Sweep() > 0; }

std::string ResourceLoader::ReplaceSpineName(const std::string& name) {
  const auto& replace = Instance().spineReplacements;
  return replace && LocalizationPath::GetLocationType() == LocationType::China_CN ? replace(name) : name;
}

}  // namespace vextor
