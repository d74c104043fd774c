/*
 * Keeps the list of files that updates have put into the player's folder, and hands out only those
 * that match it. The constructor reads a SignedVersion and takes its list if Trusted accepts it;
 * Open checks a file against its entry each time, while HasMovie remembers the outcome by the
 * file's stamp. After construction listed_ no longer changes, so Open needs no lock; mutex_ is for
 * soundMovies_.
 */
#include "framework/resources/InstalledFiles.h"

#include <sys/stat.h>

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

InstalledFiles::Stamp InstalledFiles::StampOf(const Path& file) {
  struct stat status {};
  // A file that is not there gets four zeros, which differ from the stamp of an earlier check.
  if (::stat(file.c_str(), &status) != 0) return {};
  std::error_code gone;
  const auto written = last_write_time(file, gone).time_since_epoch().count();
  return {static_cast<int64_t>(status.st_ino), status.st_size, status.st_ctime, written};
}

Result<SignedVersion> SignedVersion::Read(const Path& folder) {
  auto text = ReadFile(folder / ResUtility::versionFileName);
  if (!text) return text.error();
  auto signature = ReadFile(folder / ResUtility::signatureFileName);
  // A missing signature is no failure here; Trusted decides whether one is needed.
  return SignedVersion{std::move(*text), signature ? std::move(*signature) : ""};
}

Result<> SignedVersion::Write(const Path& folder) const {
  const Path proof = folder / ResUtility::signatureFileName;
  // An old signature must not stay beside a new text that has none.
  if (signature.empty()) Remove(proof);
  const Result<> proven = signature.empty() ? Result<>() : WriteFile(proof, signature);
  return proven ? WriteFile(folder / ResUtility::versionFileName, text) : proven;
}

Result<> SignedVersion::AnyTrusted() {
  if (!GameEngine::Instance().config.updateKey.empty() || LetsUnsignedPass()) return {};
  return Fail("this build takes no updates: {0} has neither an updateKey nor unsignedUpdates", SystemConfig::asset);
}

Result<VersionFile> SignedVersion::Trusted() const {
  if (const Result<> any = AnyTrusted(); !any) return any.error();
  // With an updateKey the signature is checked even if unsignedUpdates is set.
  if (const std::string& key = GameEngine::Instance().config.updateKey; !key.empty()) {
    const Result<> genuine = CheckSignature(text, signature, key);
    if (!genuine) return genuine.error();
  }
  return VersionFile::Parse(text);
}

InstalledFiles::InstalledFiles() {
  const auto installed = SignedVersion::Read(ResUtility::DocAssetsPath());
  auto version = installed ? installed->Trusted() : installed.error();
  if (version) {
    listed_ = std::move(*version);
    return;
  }
  // Without an update there may still be movies that were copied out of the package, which lists them.
  const auto packaged = VersionFile::Read(ResUtility::StreamingAssetsPath() / ResUtility::versionFileName);
  // The list then stays empty, and Open finds nothing for any name.
  if (!packaged) return;
  for (const BundleInfo& file : packaged->Entries()) {
    // Bundles are left out, so that Open returns nothing for them and Bundles falls back on the
    // package.
    if (ResUtility::IsVideo(file.name)) listed_.Set(file);
  }
}

Result<OpenFile> InstalledFiles::Open(const std::string& name) const {
  const BundleInfo* const entry = listed_.Find(name);
  const Path place = ResUtility::DocAssetsPath() / name;
  // An unlisted name is not even opened. So an open file implies an entry, which is why entry is
  // used below without a test.
  OpenFile file(entry ? std::fopen(place.c_str(), "rb") : nullptr);
  if (!file) return OpenFile();
  if (const Result<> sound = entry->Check(file.get()); !sound) {
    Remove(place);
    return sound.error();
  }
  return file;
}

bool InstalledFiles::HasMovie(const std::string& name) {
  const std::scoped_lock lock(mutex_);
  // Taken before the check: if the file changes meanwhile, its next stamp differs and it is
  // checked again.
  const Stamp now = StampOf(ResUtility::DocAssetsPath() / name);
  const auto known = soundMovies_.find(name);
  if (known != soundMovies_.end() && known->second == now) return true;
  const Result<OpenFile> file = Open(name);
  if (!file) LogSystem::Error("{0}", file.error().reason);
  if (!file || !*file) return false;
  soundMovies_[name] = now;
  return true;
}

}  // namespace vextor
