/*
 * Finds an asset by trying the bundles whose names follow from its path. Read and Has pass Find a
 * callback; Find gets the bundle from Take, locks it, opens its archive on first use and runs the
 * callback on it. mutex_ guards only the list of taken bundles, and each bundle's own lock guards
 * its archive, so threads that read from different bundles seldom wait for each other.
 */
#include "framework/resources/Bundles.h"

#include <sstream>

#include "engine/LogSystem.h"
#include "framework/resources/ResUtility.h"

namespace vextor {
namespace {

void Complain(const std::string& file, const Failure& cause) {
  LogSystem::Error("Bundle load error! filename :{0} ({1})", file, cause.reason);
}

}  // namespace

Bundles::Bundles(const std::string& manifest, std::shared_ptr<const InstalledFiles> installed)
    : installed_(std::move(installed)) {
  std::istringstream lines(manifest);
  for (std::string name; std::getline(lines, name);) names_.insert(name);
}

std::optional<std::string> Bundles::Read(std::string_view path) {
  const std::string asset(path);
  std::optional<std::string> content;
  Find(asset, [&](const ZipReader& archive) -> Result<> {
    auto bytes = archive.Read(asset);
    if (!bytes) return bytes.error();
    content = std::move(*bytes);
    return {};
  });
  return content;
}

bool Bundles::Has(std::string_view asset) {
  return Find(std::string(asset), [](const ZipReader&) { return Result<>(); });
}

bool Bundles::Find(const std::string& asset, const Use& use) {
  if (!StaysInside(asset)) return false;
  // "UIRes/Login/a.png" tries "uires/login/a.ab", then "uires/login.ab", then "uires.ab".
  for (Path package = Path(asset).replace_extension(); !package.empty(); package = package.parent_path()) {
    const std::string name = ResUtility::BundleName(package);
    if (!names_.contains(name)) continue;
    const auto bundle = Take(name);
    const std::scoped_lock lock(bundle->reading);
    // If opening fails the archive stays empty, and the next request tries again.
    if (!bundle->archive) bundle->archive = Open(name);
    if (!bundle->archive || !bundle->archive->Has(asset)) continue;
    const Result<> used = use(*bundle->archive);
    if (used) return true;
    Complain(name, used.error());
  }
  return false;
}

/// Others need not wait while it is opened, which takes a look at the whole file.
std::shared_ptr<Bundles::Bundle> Bundles::Take(const std::string& name) {
  constexpr size_t mostTaken = 64;
  const std::scoped_lock lock(mutex_);
  const auto known = std::ranges::find(
      taken_, name, [](auto& bundle) -> auto& { return bundle->name; });
  if (known != taken_.end()) {
    taken_.splice(taken_.begin(), taken_, known);
  } else {
    taken_.emplace_front(new Bundle{name});
    // A thread may still be reading from the bundle dropped here; its shared pointer keeps the
    // archive open until it is done.
    if (taken_.size() > mostTaken) taken_.pop_back();
  }
  return taken_.front();
}

/// The updated one if it is there and sound, whichever manifest lists it: an update that adds no bundle leaves the
/// manifest as it is.
std::optional<ZipReader> Bundles::Open(const std::string& name) const {
  auto updated = installed_->Open(name);
  // A result that holds an empty file means that nothing is installed, and the packaged bundle is
  // taken without a log entry. A failure is logged first.
  if (!updated || *updated) {
    auto archive = updated ? ZipReader::Open(std::move(*updated)) : updated.error();
    if (archive) return std::move(*archive);
    Complain(ResUtility::DocAssetsPath() / name, archive.error());
  }
  auto packaged = ZipReader::Open(ResUtility::StreamingAssetsPath() / name);
  if (packaged) return std::move(*packaged);
  Complain(name, packaged.error());
  return {};
}

}  // namespace vextor
