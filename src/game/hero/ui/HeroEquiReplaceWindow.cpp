#include "game/hero/ui/HeroEquiReplaceWindow.h"

#include "engine/Text.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/unit/NormalHero.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {

void HeroEquiReplaceWindow::OnInit() {
  Content("WarningWindowA", "HeroEquiReplace");
  ui["uninstall"].Click([this] { CloseWith(args.calls.confirmCall); });
  ui["destroy"].Click([this] { CloseWith(args.calls.cancelCall); });
  ui["btnClose"].Click([this] { Close(); });
}

void HeroEquiReplaceWindow::Refresh() {
  const bool enough = ItemSetMsgCtrl::GetItemNumById(CommonEnum::GoldId) >= ParseNumber<int64_t>(args.num).value_or(0);
  ui.Page("type", args.isEquip ? "equi" : "hero");
  ui["MoneyNum"].Text(args.num).Tint(UITool::ThemeColor(enough ? "sepia" : "cinnabar"));
  ui["uninstall"].Enable(enough);
  const Node heads = ui["heroList"].Clear();
  for (const auto& hero : args.deveHeros) heads.Add<HeroHead>().Init(hero);
}

}  // namespace vextor
