#include "game/sdk/PublisherSettings.h"

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "framework/SystemConfig.h"

namespace vextor {

PublisherSettings PublisherSettings::Load() {
  PublisherSettings settings;
  const auto text = Assets::ReadBuiltIn(SystemConfig::asset);
  if (!text) return settings;
  for (JsonFault& fault : ReadJson(*text, settings)) {
    fault.value.clear();  // it may be a key
    LogSystem::Error("{0}: {1}", SystemConfig::asset, fault.Text());
  }
  return settings;
}

}  // namespace vextor
