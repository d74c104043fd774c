// The bundles of a manifest, as a source of assets for any thread. Those used last stay open.
#pragma once

#include <list>
#include <mutex>
#include <unordered_set>

#include "engine/files/Zip.h"
#include "framework/resources/InstalledFiles.h"

namespace vextor {

class Bundles {
 public:
  Bundles(const std::string& manifest, std::shared_ptr<const InstalledFiles> installed);

  /// An asset is in the bundle of its own name, or in that of a folder above it.
  std::optional<std::string> Read(std::string_view asset);
  bool Has(std::string_view asset);

 private:
  struct Bundle {
    std::string name;
    std::mutex reading;  // an archive serves one thread at a time
    std::optional<ZipReader> archive;
  };
  /// Whether the archive's entry has served; a failure is logged.
  using Use = std::function<Result<>(const ZipReader&)>;

  bool Find(const std::string& asset, const Use& use);
  std::shared_ptr<Bundle> Take(const std::string& name);
  std::optional<ZipReader> Open(const std::string& name) const;

  const std::shared_ptr<const InstalledFiles> installed_;
  std::unordered_set<std::string> names_;
  std::mutex mutex_;
  std::list<std::shared_ptr<Bundle>> taken_;  // the one used last first
};

}  // namespace vextor
