// The shop page: two levels of tabs, and a shelf for the kind of shop that is chosen.
#pragma once

#include "framework/time/TimeDataTool.h"
#include "framework/windows/PageWindow.h"
#include "game/shop/ShopTabs.h"

namespace vextor {

class ChargeShelves;

class ShopWindow : public PageWindow {
  void OnInit() override;
  void DoShowAnimation() override;
  void OnShown() override;
  void OnHide() override { HideChooseCurrency(); }
  void InitData(const EventArgs& given) override;
  void Refresh() override;
  void OnReconnect() override;
  Routine Opening();

  // The tabs. A shop that is not among them gives way to the first.
  void InitShop1List(int shopId);
  void SelectGroup(int index, int shopId);
  void SelectShop(int index);
  void RegNotices();
  void Shop2ListCentern() const;

  // The shelves.
  void ShowShop(const ShopData& shop);
  bool Shows(ShopKind kind) const { return shown_ && KindOfShop(*shown_) == kind; }
  bool ShowsFetchedGoods() const;
  bool MirrorHoldsShownShop() const;
  void ShowGoods();
  void RenderGiftList();
  void OnHoldingsChanged();
  void ShowCountdown() const;
  Routine CountDown();
  void FollowDay();
  void FollowSales();
  void FetchAfter(DateTime end);
  void ShowDownWarn() const;
  void OnRefresh();
  ChargeShelves& Charge() const;

  void ShowChooseCurrency();
  void HideChooseCurrency();

  Node shelves_, currencyChoice_;
  float designedWidth_ = 0;  // of the shelves
  std::vector<int> groups_;
  std::vector<const ShopData*> shops_;  // of the chosen group
  const ShopData* shown_ = nullptr;
  struct {
    DateTime oldEnd, ask;
    std::chrono::seconds pause;
  } nextGoods_{};       // asked for until they come with an end of their own
  int showGoodId_ = 0;  // to be revealed once, when the goods arrive
  RoutineHandle day_, sales_;
};

}  // namespace vextor
