// A suit as an entry of a bag's grid, and the popup that tells what each suit gives.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"

namespace vextor {

struct EquipSuitData;

class EquipSuitItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/SuitItem";

  /// `count`: the player's pieces of it.
  EquipSuitItem& Init(const EquipSuitData& suit, int count);

  bool IsNew() const { return ui["new"].Shown(); }
  void IsNew(bool isNew) { ui["new"].Show(isNew); }
};

class SuitDetail : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/SuitDetail";

  void Init(const EquipSuitData& suit);
};

class SuitDetailWindow : public EnforceWindow {
  void OnInit() override;
};

/// Into the children "suitName", "suitEffect1" and "suitEffect2".
void ShowSuitDescription(const Node& panel, const EquipSuitData& suit);

}  // namespace vextor
