#include "game/unit/ui/PropertyItem.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipmentTables.h"

namespace vextor {

void PropertyItem::Fill(const Node& list, std::span<const AttributeRow> rows) {
  list.Clear();
  for (const AttributeRow& row : rows) list.Add<PropertyItem>().Init(row);
}

void PropertyItem::Init(std::string_view name, std::string_view value) {
  ui["type"].Text(name);
  ui["value"].Text(value);
}

void HeroSuitProperty::Init(const EquipSuitData& suit) {
  ui.Icon(UITool::GetEquipIcon(suit.suiticon)).Text(LocalizedDataTool::GetDescriptById(suit.suittypedes));
  ui["piece"].Text(Format("x{0}", suit.suitnum1));
}

}  // namespace vextor
