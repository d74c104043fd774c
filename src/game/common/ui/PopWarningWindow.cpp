#include "game/common/ui/PopWarningWindow.h"

#include "framework/audio/AudioManager.h"

namespace vextor {

void PopWarningWindow::OnInit() {
  Content("WarningWindow");
  frame.Order(SortingOrder::toast).Touchable(false);
  pane.Order(-1);  // the back key passes it by
  ui.Lasts("ShowAnim", 1.5f);
}

void PopWarningWindow::Refresh() {
  ui["WarningText"].Text(args.text);
  AudioManager::Instance().PlayUIEffectVoic("false");
  showing_.Restart(whileOpen, ComeAndGo());
}

Routine PopWarningWindow::ComeAndGo() {
  ui.Rewind("HideAnim");  // of the toast before this one
  co_await Played(ui, "ShowAnim");
  co_await Played(ui, "HideAnim");
  Close();
}

}  // namespace vextor
