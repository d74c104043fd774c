/*
 * Binds the popup's two buttons; the UI is cleared only if the test battle could be entered, so
 * otherwise the popup stays.
 */
#include "game/debug/ui/DebugEnforceWindow.h"

#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"

namespace vextor {

void DebugEnforceWindow::OnInit() {
  Content("DebugEnforceWindow");
  ui["CloseButton"].Click([this] { Close(); });
  ui["TestBattleButton"].Click([] {
    if (BattleManager::Instance().EnterTestBattle()) Windows().ClearAllUI();
  });
}

}  // namespace vextor
