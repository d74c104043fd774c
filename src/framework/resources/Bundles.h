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
  Bundles(const std::string& manifest, std::shared_ptr<InstalledFiles> installed);

  /// An asset is in the bundle of its own name, or in that of a folder above it.
  std::optional<std::string> Read(std::string_view asset);
  bool Has(std::string_view asset);

 private:
  struct Opened {
    Path file;
    std::filesystem::file_time_type written;
    ZipReader zip;
    std::mutex reading;  // an archive serves one thread at a time
  };
  /// Whether the archive's entry has served; a failure is logged and the packaged bundle tried.
  using Use = std::function<Result<>(const ZipReader&)>;

  bool Find(const std::string& asset, const Use& use);
  Result<bool> FindIn(const Path& file, const std::string& asset, const Use& use);
  Result<std::shared_ptr<Opened>> Open(const Path& file);

  const std::shared_ptr<InstalledFiles> installed_;
  std::unordered_set<std::string> names_;
  std::mutex mutex_;
  std::list<std::shared_ptr<Opened>> opened_;  // the one used last first
};

}  // namespace vextor
