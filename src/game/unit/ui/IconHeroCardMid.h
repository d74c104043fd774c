// A hero as it comes out of a draw.
#pragma once

#include "engine/ui/Widget.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

class IconHeroCardMid : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/GachaHead";

  void Init(const HeroInfo& hero, bool isNew);

  /// Where the motion towards the guarantee begins, in the card's parent.
  Vec2 StartXY() const { return ui.Parent().FromRoot(ui["start"].ToRoot()); }
  void FanVisible(bool visible) { ui.Page("Fan", visible ? 1 : 0); }

  // The mark of the hero that ten draws guarantee.
  void ShowBaodi10Effect() { ui.Page("floors", 1)["SSReffect"].Effect("UI_shilianchoutishi"); }
  void ResetBaodi10Effect() { ui.Page("floors", 0)["SSReffect"].Host(nullptr); }
};

}  // namespace vextor
