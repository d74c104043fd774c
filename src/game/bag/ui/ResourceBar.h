// The strip of currencies and stamina at the top of a page.
//
//   ui["resourceBar"].As<ResourceBar>().Add(CommonEnum::GoldId);
#pragma once

#include "engine/ui/Widget.h"
#include "game/common/TipArgs.h"

namespace vextor {

/// One counter of the strip, or one that stands alone. It follows the player's state by itself.
class ResAddComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ResAddComponent";

  /// With a limit it reads "80/120". The buy button shows if the item can be bought.
  void Init(int itemId, int limit = 0);
  /// Counts both items and looks like the first.
  void InitSum(int itemId, int otherItemId);
  void HideBuyButton() const { ui["buyButton"].Hide(); }
  void Refresh();

  int ItemId() const { return itemId_; }

 private:
  void OnInit() override;
  void UpdateValue() const;
  void ShowStaminaTip() const;

  int itemId_ = 0, limit_ = 0;
  std::optional<int> otherItemId_;
};

class ResourceBar : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ResourceBar";

  /// The limit of stamina becomes the player's at the next Refresh.
  ResAddComponent& Add(int itemId, int limit = 0);
  void AddStamina();  ///< with its limit
  void AddSum(int itemId, int otherItemId) { List().Add<ResAddComponent>().InitSum(itemId, otherItemId); }

  /// The first counter of that item, if there is one.
  void Remove(int itemId);
  void Clear() { List().Clear(); }
  void ClearExceptStamina();
  void Refresh();

 private:
  void OnInit() override { Clear(); }
  Node List() const { return ui["resourceComponentList"]; }
  std::vector<ResAddComponent*> Counters() const;
};

}  // namespace vextor
