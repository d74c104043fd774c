/*
 * Loads scripts, texts, sounds and movies by short name, and connects the asset system to the
 * bundles. InitManifest reads the list of bundles and registers a Bundles object with Assets,
 * which later reads go through. Scripts take one more step, since they may have to be deciphered.
 * Movies from GetVideo bypass the bundles and are streamed from files, with the same installed_
 * that InitManifest sets.
 */
#include "framework/resources/ResourceLoader.h"

#include <fstream>

#include "engine/Crypto.h"
#include "engine/LogSystem.h"
#include "engine/files/Zip.h"
#include "engine/scene/SceneAssets.h"
#include "framework/GameEngine.h"
#include "framework/LocalizationPath.h"
#include "framework/resources/AssetPath.h"
#include "framework/resources/Bundles.h"
#include "framework/resources/ResUtility.h"

namespace vextor {
namespace {

/// In a build that runs from bundles scripts are enciphered, wherever they lie.
std::optional<std::string> ReadScript(const std::string& asset) {
  const auto stored = Assets::Read(asset);
  const GameEngine* const engine = GameEngine::Find();  // under an EngineBehaviour there is none
  // Returned as it is: an asset that is missing, and any text when there is no engine or the
  // content is run without bundles.
  if (!stored || !engine || !engine->config.fromBundle) return stored;
  Result<std::string> script = AesDecrypt(*stored, engine->config.scriptKey);
  if (script) return *std::move(script);
  LogSystem::Error("{0}: {1}", asset, script.error().reason);
  return std::nullopt;
}

SharedClip FindClip(AssetCache<AudioClip>& clips, const std::string& path) {
  const SharedClip packed = clips.Find(path + ".ogg");
  return packed ? packed : clips.Find(path + ".wav");
}

}  // namespace

ResourceLoader::ResourceLoader()
    : unloading_(GameEngine::Instance().unloadUnused.Connect([this] { ReleaseAudio(); })) {}

// The registered callbacks share ownership of the Bundles; replacing them with empty ones lets it
// go.
ResourceLoader::~ResourceLoader() { Assets::UseBundles({}); }

Result<> ResourceLoader::InitManifest() {
  // Made anew on each call, because the list is read only in the constructor and an update may
  // have changed it since.
  installed_ = std::make_shared<InstalledFiles>();
  auto updated = installed_->Open(ResUtility::AssetBundlesPath);
  // A damaged manifest from an update fails this call instead of giving way to the packaged one.
  // Open has thrown the file away, though, so a later call finds none and uses the package.
  if (!updated) return updated.error();
  const auto bundle = *updated ? ZipReader::Open(std::move(*updated))
                               : ZipReader::Open(ResUtility::StreamingAssetsPath() / ResUtility::AssetBundlesPath);
  const auto manifest = bundle ? bundle->Read(ResUtility::manifestEntry) : bundle.error();
  if (!manifest) return manifest.error();
  const auto bundles = std::make_shared<Bundles>(*manifest, installed_);
  // Comes after everything that can fail, so that a failed call leaves the previous bundles in
  // use.
  Assets::UseBundles(std::bind_front(&Bundles::Read, bundles), std::bind_front(&Bundles::Has, bundles));
  baseFolders.clear();
  return {};
}

std::optional<std::string> ResourceLoader::GetScript(std::string_view name) {
  return ReadScript(Format("Scripts/{0}.lua", name));
}

std::optional<std::string> ResourceLoader::LoadByteFile(std::string_view name) {
  return ReadScript(Format("Scripts/BattleLib/{0}.bytes", name));
}

std::optional<std::string> ResourceLoader::LoadXML(std::string_view name) {
  // Files below "Editor/" are copied into the package and put into no bundle.
  return Assets::ReadBuiltIn(Format("Editor/ExcelConvert/XML/{0}.xml", name));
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

Routine ResourceLoader::LoadBattleSpineAsyn(std::string_view name, int fashion) {
  return SceneAssets::Instance().figures.Preload(AssetPath::BattleSpine(name, fashion));
}

std::optional<std::string> ResourceLoader::GetMovie(std::string_view name) {
  return Assets::Read(Format("Video/{0}.mp4", name));
}

MovieSource ResourceLoader::GetVideo(std::string_view fileName) {
  auto& installed = Instance().installed_;
  // A movie may be wanted before InitManifest has run.
  if (!installed) installed = std::make_shared<InstalledFiles>();
  // The source holds its own copy of the name and a share in installed_, so it depends on neither
  // the argument nor the loader. The file is chosen anew at each call.
  return [installed, name = std::string(fileName)]() -> std::unique_ptr<std::istream> {
    if (!StaysInside(name)) return nullptr;
    const Path loose = Files::Package() / name;  // in content that is run without bundles
    // The updated movie comes first, then the loose one, then the packaged one. The last is not
    // tested: if it is missing, the caller gets a stream that failed to open, not null.
    const Path file = installed->HasMovie(name) ? ResUtility::DocAssetsPath() / name
                      : IsFile(loose)           ? loose
                                                : ResUtility::StreamingAssetsPath() / name;
    return std::make_unique<std::ifstream>(file, std::ios::binary);
  };
}

// Added rather than joined with "or", which would skip the music once a sound had been released.
bool ResourceLoader::ReleaseAudio() { return sounds_.Sweep() + music_.Sweep() > 0; }

std::string ResourceLoader::ReplaceSpineName(const std::string& name) {
  const auto& replace = Instance().spineReplacements;
  // The name is left unchanged unless a replacement is set and the location is China_CN.
  return replace && LocalizationPath::GetLocationType() == LocationType::China_CN ? replace(name) : name;
}

}  // namespace vextor
