// The tip of a guardian beast. It floats over a window, or is the content of a popup for a beast that is a reward.
#pragma once

#include "game/bag/ui/ItemTipWindows.h"
#include "game/unit/GodBeast.h"
#include "game/unit/ui/UnitTip.h"

namespace vextor {

class GodbeastInfoUI : public OnePanel<GodbeastInfoUI, UnitTip> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/GodbeastInfo";

  void Init(const std::shared_ptr<GodBeast>& beast);
  BackKeyTurn Turn() const override { return BackKeyTurn::BeastTip; }

 private:
  void ShowCore(const GodBeast& beast) const;
};

class TipGodBeastWindow : public ItemTipPopup {
  void OnInit() override;
  void Fill(const ClientItemData& beast) override;
};

}  // namespace vextor
