#include "framework/SystemConfig.h"

#include "engine/Json.h"
#include "engine/files/Assets.h"

namespace vextor {

Result<SystemConfig> SystemConfig::Load() {
  const auto text = Assets::ReadBuiltIn(asset);
  if (!text) return Fail("{0} is missing", asset);
  auto config = FromJson<SystemConfig>(*text);
  if (!config) return Fail("{0}: {1}", asset, config.error().reason);
  return config;
}

}  // namespace vextor
