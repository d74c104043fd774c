// A member's head in the lobby, the team room and the choice of heroes, with the master's mark.
#pragma once

#include "game/player/ui/IconPlayerHead.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {

class PreRoomPlayerIcon : public Widget {
 public:
  static constexpr std::string_view item = "ui://PreRoom/PreRoomPlayerIcon";

  /// Only the look.
  void Init(const FriendInfo& info) const { Head().Init(info); }
  void Init(const ServerPreRoomPlayerData& player) const {
    Head().Init(player);
    MarkAsLeader(player.preRoomPlayer.ismaster);
  }
  void MarkAsLeader(bool isLeader) const { ui.Page("type", isLeader ? 1 : 0); }

 private:
  IconPlayerHead& Head() const { return ui["playerIcon"].As<IconPlayerHead>(); }
};

}  // namespace vextor
