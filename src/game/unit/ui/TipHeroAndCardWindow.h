// The tip of a hero that is a reward, or of its card.
#pragma once

#include "game/bag/ui/ItemTipWindows.h"

namespace vextor {

class TipHeroAndCardWindow : public ItemTipPopup {
  void OnInit() override;
  void Fill(const ClientItemData& hero) override;
};

}  // namespace vextor
