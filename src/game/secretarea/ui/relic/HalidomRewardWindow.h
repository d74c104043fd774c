// What a purchase or a draw has done to the player's relics, a line for each.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/RelicWindowArgs.h"

namespace vextor {

class CmptRwardHalidom : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/CmptRwardHalidom";

  void Init(const HalidomProcessRes& change);

 private:
  static constexpr int EXPMAX = 10;  ///< cells

  /// The experience gained within one level, in cells.
  struct UPFrame {
    int startPixel, endPixel, TotalPixel;
  };

  Routine StartShow(HalidomProcessRes change) const;
  void RefreshList(UPFrame step, int cur) const;

  RoutineHandle showing_;
};

class HalidomRewardWindow : public EnforceWindowOf<HalidomRewardWindowArgs> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
