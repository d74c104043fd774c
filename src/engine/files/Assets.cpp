#include "engine/files/Assets.h"

#include "engine/LogSystem.h"
#include "engine/files/Files.h"

namespace vextor {

std::optional<std::string> Assets::Read(std::string_view path) {
  if (const auto bundles = Instance().Bundles()) {
    if (auto bytes = bundles->read(path)) return bytes;
  }
  return ReadBuiltIn(path);
}

bool Assets::Exists(std::string_view path) {
  const auto bundles = Instance().Bundles();
  if (bundles && (bundles->has ? bundles->has(path) : bundles->read(path).has_value())) return true;
  return StaysInside(path) && IsFile(Files::Package() / path);
}

std::optional<std::string> Assets::ReadBuiltIn(std::string_view path) {
  if (!StaysInside(path)) return std::nullopt;  // names come from tables, scripts and servers
  const Path file = Files::Package() / path;
  auto bytes = ReadFile(file);
  if (bytes) return std::move(*bytes);
  if (IsFile(file)) LogSystem::Error("{0}", bytes.error().reason);
  return std::nullopt;
}

void Assets::UseBundles(Source read, Probe has) {
  Assets& assets = Instance();
  const std::scoped_lock lock(assets.mutex_);
  assets.bundles_ = read ? std::make_shared<const Bundled>(Bundled{std::move(read), std::move(has)}) : nullptr;
}

std::shared_ptr<const Assets::Bundled> Assets::Bundles() {
  const std::scoped_lock lock(mutex_);
  return bundles_;
}

}  // namespace vextor
