// The popup of a hero's skins. Over a development page, that page draws the hero; in the shop it does so itself.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {

class CmptSkinPanel;

class HeroFashionWindow : public EnforceWindowOf<HeroFashionArgs> {
  void OnInit() override;
  void OnHide() override { preview_.Clear(); }
  void Refresh() override;

  CmptSkinPanel& Panel() const;
  void RefreshHeroEquipList();
  void RefreshHeroSpin(const IntArg& skin);
  void Renew();
  void GoToShop(int skinId);

  HeroStand preview_;
};

}  // namespace vextor
