// What the menu of another player is opened with.
#pragma once

#include <memory>
#include <optional>

#include "engine/Geometry.h"
#include "game/chat/AccuseWindowArgs.h"

namespace vextor {

class IPlayerInfo;

struct PlayerInfoWindowArgs {
  std::shared_ptr<const IPlayerInfo> playerInfo;
  Vec2 pos;  ///< the middle of the tapped head, in the root
  Vec2 size;
  bool right = true;  ///< the menu stands to the right of the head, if it fits
  std::optional<PlayerChatInfo> playerChatInfo;
  bool asGuildMember = false;  ///< picked from the members of the player's guild, who can be appointed and punished
};

}  // namespace vextor
