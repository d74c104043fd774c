// A player's portrait in its frame, with the level.
#pragma once

#include "engine/ui/Widget.h"
#include "game/common/ui/UITool.h"
#include "game/player/IPlayerInfo.h"

namespace vextor {

class IconPlayerHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/PlayerHeadIcon";

  void Init(const IPlayerInfo& player) { Init(player.portrait(), player.level(), player.portraitFrame()); }

  void Init(int portrait, int level, int portraitFrame) {
    ui["head"].Icon(UITool::GetHeadOrFrameIcon(portrait));
    ui["frame"].Icon(UITool::GetHeadOrFrameIcon(portraitFrame));
    ui["level"].Text(level);
  }
};

}  // namespace vextor
