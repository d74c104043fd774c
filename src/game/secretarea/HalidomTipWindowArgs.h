// What the tip of a relic, a curse, a skill or a battle item is opened with.
#pragma once

#include <optional>
#include <string>

#include "engine/Geometry.h"
#include "game/secretarea/RelicRecords.h"

namespace vextor {

struct HalidomTipWindowArgs {
  // The first of these that is given fills the tip.
  const SecretareaHalidomAndCurseTableData* halidom = nullptr;  ///< one that nobody owns, or a curse
  std::optional<ServerHalidomData> serverHalidom;               ///< the player's
  std::optional<HalidomData> halidomData;                       ///< any player's
  std::string des, name;

  Vec2 pos, size;  ///< the middle and the extent of what is pressed, on the stage
};

}  // namespace vextor
