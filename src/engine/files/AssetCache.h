// Assets of one kind, decoded once and shared.
#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <set>

#include "engine/LogSystem.h"
#include "engine/Result.h"
#include "engine/files/Assets.h"
#include "engine/time/BackgroundJob.h"

namespace vextor {

template <class T>
class AssetCache {
 public:
  using Shared = std::shared_ptr<const T>;
  using Decoder = Result<T> (*)(std::string_view bytes);

  explicit AssetCache(Decoder decode) : decode_(decode) {}

  /// Null when the asset is missing, or broken, which is logged once. The next call looks again.
  Shared Find(std::string_view path) {
    if (Shared known = Known(path)) return known;
    const auto bytes = Assets::Read(path);
    if (!bytes) return nullptr;
    Result<T> asset = decode_(*bytes);
    if (asset) return Keep(path, std::make_shared<const T>(std::move(*asset)));
    if (FirstReport(path)) LogSystem::Error("{0}: {1}", path, asset.error().reason);
    return nullptr;
  }

  /// The same for callers that show a stand-in: a missing asset is logged once too.
  Shared Load(std::string_view path) {
    Shared asset = Find(path);
    if (!asset && FirstReport(path)) LogSystem::Debug("{0} is missing; a stand-in takes its place", path);
    return asset;
  }

  /// Reads and decodes beside the main thread, so that the next Find or Load costs nothing. Only for a cache of the
  /// Platform whose decoder may run on any thread.
  Routine Preload(std::string path) {
    if (Known(path)) co_return;
    const BackgroundJob job([this, path] { return Find(path); });
    co_await job.Finished();
  }

  /// Forgets the assets that nobody else holds, and tells how many they were.
  size_t Sweep() {
    const std::scoped_lock lock(mutex_);
    return std::erase_if(assets_, [](const auto& entry) { return entry.second.use_count() == 1; });
  }

 private:
  Shared Known(std::string_view path) {
    const std::scoped_lock lock(mutex_);
    const auto known = assets_.find(path);
    return known != assets_.end() ? known->second : nullptr;
  }

  /// Of two threads that have decoded the same asset, both get the first one's.
  Shared Keep(std::string_view path, Shared asset) {
    const std::scoped_lock lock(mutex_);
    return assets_.emplace(path, std::move(asset)).first->second;
  }

  bool FirstReport(std::string_view path) {
    const std::scoped_lock lock(mutex_);
    return reported_.emplace(path).second;
  }

  const Decoder decode_;
  std::mutex mutex_;  // never held while decoding
  std::map<std::string, Shared, std::less<>> assets_;
  std::set<std::string> reported_;
};

}  // namespace vextor
