#include "framework/resources/ResourceLoader.h"

#include <sstream>

#include "engine/files/Zip.h"
#include "framework/GameEngine.h"
#include "framework/LocalizationPath.h"
#include "framework/resources/ResUtility.h"
#include "framework/saves/SaveHelper.h"

namespace vextor {
namespace {

Result<std::string> ReadManifest(const Path& folder) {
  const auto bundle = ZipReader::Open(folder / ResUtility::AssetBundlesPath);
  if (!bundle) return bundle.error();
  return bundle->Read(ResUtility::manifestEntry);
}

/// Nothing when the bundle is sound but has no such asset.
Result<std::optional<std::string>> ReadAsset(const Path& file, const std::string& asset) {
  const auto bundle = ZipReader::Open(file);
  if (!bundle) return bundle.error();
  if (!bundle->Has(asset)) return std::optional<std::string>();
  auto bytes = bundle->Read(asset);
  if (bytes && ResUtility::IsScript(asset)) bytes = SaveHelper::DecryptScript(*bytes);
  if (!bytes) return bytes.error();
  return std::optional(std::move(*bytes));
}

SharedClip FindClip(AssetCache<AudioClip>& clips, const std::string& path) {
  const SharedClip packed = clips.Find(path + ".ogg");
  return packed ? packed : clips.Find(path + ".wav");
}

}  // namespace

ResourceLoader::ResourceLoader()
    : unloading_(GameEngine::Instance().unloadUnused.Connect([this] { ReleaseAudio(); })) {}

ResourceLoader::~ResourceLoader() { Assets::Instance().bundles = nullptr; }

Result<> ResourceLoader::InitManifest() {
  const bool updated = IsFile(ResUtility::DocAssetsPath() / ResUtility::AssetBundlesPath);
  const auto manifest = ReadManifest(updated ? ResUtility::DocAssetsPath() : ResUtility::StreamingAssetsPath());
  if (!manifest) return manifest.error();
  bundles_.clear();
  std::istringstream lines(*manifest);
  for (std::string name; std::getline(lines, name);) bundles_.insert(name);
  Assets::Instance().bundles = [this](std::string_view asset) { return ReadFromBundles(asset); };
  return {};
}

// An asset is in the bundle of its own name, or in that of a folder above it.
std::optional<std::string> ResourceLoader::ReadFromBundles(std::string_view asset) const {
  if (!StaysInside(asset)) return std::nullopt;
  for (Path package = Path(asset).replace_extension(); !package.empty(); package = package.parent_path()) {
    const std::string bundle = ResUtility::BundleName(package);
    if (!bundles_.contains(bundle)) continue;
    if (auto bytes = ReadFromBundle(bundle, std::string(asset))) return bytes;
  }
  return std::nullopt;
}

// An update that adds no bundle leaves the manifest as it is, so the updated folder comes first whichever was read.
std::optional<std::string> ResourceLoader::ReadFromBundle(const std::string& bundle, const std::string& asset) const {
  if (const Path updated = ResUtility::DocAssetsPath() / bundle; IsFile(updated)) {
    auto bytes = ReadAsset(updated, asset);
    if (bytes) return std::move(*bytes);
    LogSystem::Error("Bundle load error! filename :{0} ({1})", updated.string(), bytes.error().reason);
  }
  auto bytes = ReadAsset(ResUtility::StreamingAssetsPath() / bundle, asset);
  if (bytes) return std::move(*bytes);
  LogSystem::Error("Bundle load error! filename :{0} ({1})", bundle, bytes.error().reason);
  return std::nullopt;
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
  return Assets::Read(Format("GameData/{0}.txt", LocalizationPath::GetLocalizationSubPath(name)));
}

SharedClip ResourceLoader::GetAudio(std::string_view name) {
  return FindClip(Instance().sounds_, Format("Audio/{0}", name));
}

SharedClip ResourceLoader::GetBGM(std::string_view name) {
  return FindClip(Instance().music_, Format("BGM/{0}", name));
}

Path ResourceLoader::GetVideoPath(std::string_view fileName) {
  if (!StaysInside(fileName)) return {};
  const Path unpacked = ResUtility::DocAssetsPath() / fileName;
  return IsFile(unpacked) ? unpacked : ResUtility::StreamingAssetsPath() / fileName;
}

bool ResourceLoader::ReleaseAudio() { return sounds_.Sweep() + music_.Sweep() > 0; }

std::string ResourceLoader::ReplaceSpineName(const std::string& name) {
  const auto& replace = Instance().spineReplacements;
  return replace && LocalizationPath::GetLocationType() == LocationType::China_CN ? replace(name) : name;
}

}  // namespace vextor
