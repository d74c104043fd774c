#include "game/common/ui/SmallPopups.h"

#include "framework/tables/LocalizedDataTool.h"

namespace vextor {

void ExplainTipWindow::OnInit() {
  Content("CommonTools", "ExplainTips");
  ui["touch"].Click([this] { Close(); });
}

void ExplainTipWindow::Refresh() { ui["textExplain"].Text(LocalizedDataTool::GetString(args.desId)); }

void PromptWindow::OnInit() {
  Content("PromptWindow");
  pane.Order(-1).Touchable(false);  // neither the back key nor a finger meets it
}

void PromptWindow::Refresh() {
  ui["title"].Text(args.text);
  ui.Play("start", [this] { Dispose(); });
}

}  // namespace vextor
