#include "engine/files/Assets.h"

#include "engine/files/Files.h"

namespace vextor {

std::optional<std::string> Assets::Read(std::string_view path) {
  if (const Source& bundles = Instance().bundles) {
    if (auto bytes = bundles(path)) return bytes;
  }
  return ReadBuiltIn(path);
}

std::optional<std::string> Assets::ReadBuiltIn(std::string_view path) {
  if (!StaysInside(path)) return std::nullopt;  // names come from tables, scripts and servers
  auto bytes = ReadFile(Files::Package() / path);
  if (!bytes) return std::nullopt;
  return std::move(*bytes);
}

}  // namespace vextor
