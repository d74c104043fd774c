// The cabinet of the entrance and of the shop. Any relic goes into any slot, and each change is sent at once. Outside
// a run it also leads to the panels that raise and recharge.
#pragma once

#include "game/secretarea/ui/relic/HalidomCabinet.h"
#include "game/secretarea/ui/relic/RelicPanel.h"

namespace vextor {

class HalidomBagWindowNew : public HalidomCabinet {
  /// The pages of "state".
  enum class View { Shelves, Detail, LevelUp, Recharge };

  void OnInit() override;
  void OnHide() override;
  void Open() override;

  void Enter(View view);
  void OnBack();
  void OnOpenHalidomDetail(int slot);
  void ChooseSlot(int slot);
  void OnSelectTag(int kind);
  void OnBagEquip() const;
  void OnUnload() const;
  void OpenPanel(const ServerHalidomData* relic);
  void OnEquipped();
  void OnImproved();

  void Redraw();
  void ShowBag();
  void ShowPane(const Node& side, const ServerHalidomData* relic) const;
  void PlayBagEntrance();

  const ServerHalidomData* InChosenSlot() const;
  const ServerHalidomData* ChosenInBag() const;
  Node Detail() const { return ui["cmptAdjust"]; }

  View view_ = View::Shelves;
  int chosenSlot_ = 1;
  int kind_ = 0;  // the `effecttype` that the bag lists; 0 for all
  std::vector<ServerHalidomData> bagList_;
  int chosenInBag_ = 0;  // a relic's id
  LevelUpPanel levelUp_;
  RechargePanel recharge_;
};

}  // namespace vextor
