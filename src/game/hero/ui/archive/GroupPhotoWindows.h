// The group photos: for each rarity one wide picture, in which the collected heroes stand at their places.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"
#include "game/hero/HeroEvents.h"

namespace vextor {

/// `ground` with `top` in its middle, cut off where that is the larger.
Bitmap TwoToOne(Bitmap ground, const Bitmap& top);

/// The picture. Each rarity has a package of its own.
class HeroAchiecsRankPhotoWindow : public EnforceWindowOf<HeroQualityArgs> {
 public:
  /// All of it, also what is scrolled out of sight.
  Bitmap Capture() const;

 private:
  void OnInit() override;
  void Refresh() override;

  void FindHeroCom(int group) const;
  void MiddlePos() const;
};

/// The controls, which lie above the picture.
class HeroAchiecsPhotoWindow : public PageWindow {
 public:
  void Close() override;

 private:
  void OnInit() override;
  void OnHide() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override { ReFreshCardList(quality_); }

  void ReFreshCardList(HeroQuality quality);
  void OnShare() const;

  HeroQuality quality_ = HQ_N;
};

}  // namespace vextor
