#include "game/unit/ui/UnitHead.h"

#include "engine/ui/IfAny.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/FloatingPanel.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroRecords.h"
#include "game/hero/HeroTables.h"
#include "game/unit/HeroBase.h"

namespace vextor {

void ShowUnitLook(const Node& node, const UnitLook& look) {
  node["icon"].Show().Icon(UITool::GetHeroIcon(look.picture));
  node["level"].Text(look.level != 0 ? std::to_string(look.level) : "");
  node.Page("colorQuality", look.quality).Page("star", look.star);
  if (!node.HasController("awake")) return;
  // Heads name these pages, cards only number them.
  if (node.HasPage("awake", "yes")) {
    node.Page("awake", look.awake ? "yes" : "no");
  } else {
    node.Page("awake", look.awake ? 1 : 0);
  }
}

void UnitHead::TapForTip() {
  ui.Click([this] { ShowTip(); });
}

void UnitHead::HoldForTip() {
  OnHoldForTip(ui, [this] { ShowTip(); });
}

PortraitHead::~PortraitHead() {
  if (UIManager* windows = UIManager::Find()) windows->textureManager.UnloadPath(UITextureManager::HeroPath);
}

void PortraitHead::ShowPortrait(const HeroMainTableData* row, std::optional<int> level, Portrait style) const {
  ui["level"].Show(level.has_value()).Text(level.value_or(0));
  if (!row) return;
  if (style != Portrait::Small && ui.HasController("type")) ui.Page("type", style == Portrait::Card ? "card" : "head");
  ui["icon"].Icon(style == Portrait::Card      ? UITool::GetLeaderIcon(row->picID)
                  : style == Portrait::BigHead ? UITool::GetHeroIcon(row->bigicon)
                                               : UITool::GetHeroIcon(row->Icon));
}

void PortraitHead::ShowHealth(const HeroAttr& attr, HealthIn mode) const {
  if (ui.HasController("modType")) ui.Page("modType", "noRecovery");
  if (!ui.HasController("die")) return;
  const auto health = CarriedHealth::Of(attr, mode);
  IfAny(ui, "hpProgress").Value(static_cast<double>(health.left), static_cast<double>(health.max));
  ui.Page("die", health.Dead() ? "yes" : "no");
}

void PortraitIcon::ShowPortrait(const HeroBase* unit) {
  if (!unit || !unit->heroMain) return;
  lvNum = unit->GetLevel();
  ui.Show()["icon"].Icon(UITool::GetHeroIcon(unit->heroMain->Icon));
  ui.Find("level").Text(lvNum);
}

}  // namespace vextor
