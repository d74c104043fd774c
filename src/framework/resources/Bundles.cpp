#include "framework/resources/Bundles.h"

#include <sstream>

#include "engine/LogSystem.h"
#include "framework/resources/ResUtility.h"

namespace vextor {

Bundles::Bundles(const std::string& manifest, std::shared_ptr<InstalledFiles> installed)
    : installed_(std::move(installed)) {
  std::istringstream lines(manifest);
  for (std::string name; std::getline(lines, name);) names_.insert(name);
}

std::optional<std::string> Bundles::Read(std::string_view path) {
  const std::string asset(path);
  std::optional<std::string> content;
  Find(asset, [&](const ZipReader& zip) -> Result<> {
    auto bytes = zip.Read(asset);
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
  for (Path package = Path(asset).replace_extension(); !package.empty(); package = package.parent_path()) {
    const std::string bundle = ResUtility::BundleName(package);
    if (!names_.contains(bundle)) continue;
    // An update that adds no bundle leaves the manifest as it is, so the updated folder comes first whichever was read.
    const Path updated = ResUtility::DocAssetsPath() / bundle;
    for (const Path& file : {updated, ResUtility::StreamingAssetsPath() / bundle}) {
      if (file == updated && !installed_->Has(bundle)) continue;
      const Result<bool> found = FindIn(file, asset, use);
      if (found && *found) return true;
      if (found) break;
      LogSystem::Error("Bundle load error! filename :{0} ({1})", file == updated ? file.string() : bundle,
                       found.error().reason);
    }
  }
  return false;
}

Result<bool> Bundles::FindIn(const Path& file, const std::string& asset, const Use& use) {
  const auto bundle = Open(file);
  if (!bundle) return bundle.error();
  const std::scoped_lock lock((*bundle)->reading);
  if (!(*bundle)->zip.Has(asset)) return false;
  const Result<> used = use((*bundle)->zip);
  return used ? Result<bool>(true) : used.error();
}

Result<std::shared_ptr<Bundles::Opened>> Bundles::Open(const Path& file) {
  constexpr size_t mostOpen = 16;
  std::error_code missing;
  const auto written = last_write_time(file, missing);  // an update may have replaced it

  const std::scoped_lock lock(mutex_);
  const auto known =
      std::ranges::find_if(opened_, [&](auto& open) { return open->file == file && open->written == written; });
  if (known != opened_.end()) {
    opened_.splice(opened_.begin(), opened_, known);
  } else {
    auto zip = ZipReader::Open(file);
    if (!zip) return zip.error();
    opened_.emplace_front(new Opened{file, written, std::move(*zip)});
    if (opened_.size() > mostOpen) opened_.pop_back();
  }
  return opened_.front();
}

}  // namespace vextor
