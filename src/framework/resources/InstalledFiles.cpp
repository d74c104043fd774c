#include "framework/resources/InstalledFiles.h"

#include "engine/Crypto.h"
#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "framework/GameEngine.h"
#include "framework/resources/ResUtility.h"

namespace vextor {
namespace {

bool LetsUnsignedPass() {
  const auto settings = FromJson<UpdateSettings>(Assets::ReadBuiltIn(SystemConfig::asset).value_or("{}"));
  return settings && settings->unsignedUpdates;
}

}  // namespace

Result<SignedVersion> SignedVersion::Read(const Path& folder) {
  auto text = ReadFile(folder / ResUtility::versionFileName);
  if (!text) return text.error();
  auto signature = ReadFile(folder / ResUtility::signatureFileName);
  return SignedVersion{std::move(*text), signature ? std::move(*signature) : ""};
}

Result<> SignedVersion::Write(const Path& folder) const {
  const Path proof = folder / ResUtility::signatureFileName;
  if (signature.empty()) Remove(proof);
  const Result<> proven = signature.empty() ? Result<>() : WriteFile(proof, signature);
  return proven ? WriteFile(folder / ResUtility::versionFileName, text) : proven;
}

Result<VersionFile> SignedVersion::Trusted() const {
  if (const std::string& key = GameEngine::Instance().config.updateKey; !key.empty()) {
    const Result<> genuine = CheckSignature(text, signature, key);
    if (!genuine) return genuine.error();
  } else if (!LetsUnsignedPass()) {
    return Fail("this build takes no updates: {0} has neither an updateKey nor unsignedUpdates", SystemConfig::asset);
  }
  return VersionFile::Parse(text);
}

InstalledFiles::InstalledFiles() {
  // Without an update there may still be movies from the package, which lists them.
  const auto installed = SignedVersion::Read(ResUtility::DocAssetsPath());
  auto version = installed ? installed->Trusted() : installed.error();
  if (!version) version = VersionFile::Read(ResUtility::StreamingAssetsPath() / ResUtility::versionFileName);
  if (version) listed_ = std::move(*version);
}

bool InstalledFiles::Has(const std::string& name) {
  const Path file = ResUtility::DocAssetsPath() / name;
  std::error_code absent;
  const auto written = last_write_time(file, absent);
  if (absent) return false;

  const std::scoped_lock lock(mutex_);
  if (const auto known = sound_.find(name); known != sound_.end() && known->second == written) return true;
  const BundleInfo* const entry = listed_.Find(name);
  const Result<> sound = entry ? entry->Check(file) : Fail("no update has brought it");
  if (sound) {
    sound_[name] = written;
  } else {
    LogSystem::Error("Bundle load error! filename :{0} ({1})", file.string(), sound.error().reason);
    Remove(file);
  }
  return sound.has_value();
}

}  // namespace vextor
