// Assets of one kind, decoded once and shared.
#pragma once

#include <map>
#include <memory>
#include <set>

#include "engine/LogSystem.h"
#include "engine/Result.h"
#include "engine/files/Assets.h"

namespace vextor {

template <class T>
class AssetCache {
 public:
  using Shared = std::shared_ptr<const T>;
  using Decoder = Result<T> (*)(std::string_view bytes);

  explicit AssetCache(Decoder decode) : decode_(decode) {}

  /// Null when the asset is missing, or broken, which is logged once. The next call looks again.
  Shared Find(std::string_view path) {
    if (const auto known = assets_.find(path); known != assets_.end()) return known->second;
    const auto bytes = Assets::Read(path);
    if (!bytes) return nullptr;
    Result<T> asset = decode_(*bytes);
    if (asset) return assets_[std::string(path)] = std::make_shared<const T>(std::move(*asset));
    if (reported_.emplace(path).second) LogSystem::Error("{0}: {1}", path, asset.error().reason);
    return nullptr;
  }

  /// The same for callers that show a stand-in: a missing asset is logged once too.
  Shared Load(std::string_view path) {
    Shared asset = Find(path);
    if (!asset && reported_.emplace(path).second) LogSystem::Debug("{0} is missing; a stand-in takes its place", path);
    return asset;
  }

  /// Forgets the assets that nobody else holds, and tells how many they were.
  size_t Sweep() {
    return std::erase_if(assets_, [](const auto& entry) { return entry.second.use_count() == 1; });
  }

 private:
  Decoder decode_;
  std::map<std::string, Shared, std::less<>> assets_;
  std::set<std::string> reported_;
};

}  // namespace vextor
