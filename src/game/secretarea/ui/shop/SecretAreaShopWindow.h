// The shop of a run: relics, which the player keeps, and battle items, which last for the run. Prices, stock and
// refreshes are the room server's business.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaEvents.h"
#include "game/secretarea/SecretAreaRoomData.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {

class HalidomShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomItemGoods";

  void Init(const SecretareaHalidomAndCurseTableData& row, bool owned = false) const;
};

class BattleShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/ItemGoods";

  void Init(const SecretareaItemTableData& row, bool owned = false) const;
};

class SecretAreaShopWindow : public EnforceWindowOf<SecretAreaShopWindowArgs> {
  void OnInit() override;
  void Refresh() override;
  bool IsOpaqueFullScreen() override { return true; }

  void ShowOffer();
  void ShowGoodsList();
  void ShowItemList();
  void ShowRes() const;
  void OnSelectHalidom(int index);
  void OnSelectItem(int index);

  void OnBuy();
  bool CheckItemListHasSpace() const;
  void ShowItemReplaceCom();
  void OnCloseReplace();
  void OnAdjust() const;
  void OnRefreshed(const SecretAreaShopInfoArgs& fresh);
  void OnBought(const SecretAreaBuyHalidomArgs& bought);

  // What is listed: the offer, less the ids that the tables lack.
  std::vector<const SecretareaHalidomAndCurseTableData*> relics_;
  std::vector<const SecretareaItemTableData*> items_;
  int chosenRelic_ = 0, chosenItem_ = 0;  // ids; one of them at most
  double enterTime_ = 0;                  // real time
};

}  // namespace vextor
