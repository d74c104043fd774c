#include "game/common/ui/PointingTips.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void TipCommonWindow::OnInit() {
  Content("CommonTools", "CmptTips");
  ui["mask"].Click([] { Windows().CloseEnforceWindow(EnforceWindowPage::TipCommonWindow); });
}

void TipCommonWindow::Refresh() {
  ui["tipRoot"].Position(ui.FromRoot(args.RootPos) + args.Offset);
  ui["tipRoot/text"].Text(args.Context);
}

}  // namespace vextor
