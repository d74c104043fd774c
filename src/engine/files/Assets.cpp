#include "engine/files/Assets.h"

#include "engine/LogSystem.h"
#include "engine/files/Files.h"

namespace vextor {

std::optional<std::string> Assets::Read(std::string_view path) {
  if (const auto bundles = Instance().Bundles()) {
    if (auto bytes = (*bundles)(path)) return bytes;
  }
  return ReadBuiltIn(path);
}

std::optional<std::string> Assets::ReadBuiltIn(std::string_view path) {
  if (!StaysInside(path)) return std::nullopt;  // names come from tables, scripts and servers
  const Path file = Files::Package() / path;
  auto bytes = ReadFile(file);
  if (bytes) return std::move(*bytes);
  if (IsFile(file)) LogSystem::Error("{0}", bytes.error().reason);
  return std::nullopt;
}

void Assets::UseBundles(Source bundles) {
  Assets& assets = Instance();
  const std::scoped_lock lock(assets.mutex_);
  assets.bundles_ = bundles ? std::make_shared<const Source>(std::move(bundles)) : nullptr;
}

std::shared_ptr<const Assets::Source> Assets::Bundles() {
  const std::scoped_lock lock(mutex_);
  return bundles_;
}

}  // namespace vextor
