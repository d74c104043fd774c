#include "game/unit/ui/UnitTip.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ui/PropertyItem.h"
#include "game/unit/ui/SkillPanels.h"

namespace vextor {

void UnitTip::Fill(const Node& tip, const HeroMainTableData* row, const AttributeRows& attributes) {
  tip["name"].Text(row ? LocalizedDataTool::GetDescriptById(row->name) : "");
  if (tip.HasController("colorQuality")) tip.Page("colorQuality", row ? row->colorQuality : 0);

  const std::span<const AttributeRow> all = attributes;
  const size_t basic = std::min(all.size(), PropertyManageCtrl::basicCount);
  PropertyItem::Fill(tip["basicPropertyList"], all.first(basic));
  if (all.size() > basic) PropertyItem::Fill(tip["otherPropertyList"], all.subspan(basic));
}

void UnitTip::Close() {
  SkillTipTpye1::OnHideTip();
  FloatingPanel::Close();
}

}  // namespace vextor
