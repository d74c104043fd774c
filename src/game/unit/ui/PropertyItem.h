// The rows in which attributes, suits and tags are listed.
//
//   PropertyItem::Fill(ui["properties"], PropertyManageCtrl::Rows(*hero->info.attr));
#pragma once

#include <span>

#include "engine/ui/Widget.h"
#include "game/unit/PropertyManageCtrl.h"

namespace vextor {

struct EquipSuitData;

class PropertyItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/PropertyItem";

  /// In place of what the list holds.
  static void Fill(const Node& list, std::span<const AttributeRow> rows);

  void Init(std::string_view name, std::string_view value);
  void Init(const AttributeRow& row) { Init(row.name, row.value); }
  void Init(const equipAttr& bonus) { Init(bonus.propertytype, bonus.addtype, bonus.value, /*useplus=*/true); }
  void Init(int propertytype, int addtype, int value, bool useplus) {
    Init(PropertyManageCtrl::Bonus(propertytype, addtype, value, useplus));
  }
};

/// A value that a piece gains at one of its levels.
class PropertyItemLevel : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/PropertyItemLevel";

  void Init(int level, std::string_view value) { ui.Page("level", level)["value"].Text(value); }
};

/// One complete set of a suit.
class HeroSuitProperty : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SuitProperty";

  void Init(const EquipSuitData& suit);
};

class HeroTag : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/HeroTag";

  void InitText(std::string_view text) { ui["title"].Text(text); }
};

}  // namespace vextor
