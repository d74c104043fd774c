/*
 * Binds the buttons of the test page and the test popup, and plays the popup's transitions, whose
 * ends drive its showing and hiding.
 */
#include "game/debug/ui/TestWindows.h"

#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"

namespace vextor {

void TestBattlePage::OnInit() {
  Content("BattleStartWindow");
  ui["BattleStartButton"].Click([this] {
    // Hides this page alone, while n12 starts the same battle and clears all of the UI.
    if (BattleManager::Instance().EnterTestBattle()) Hide();
  });
  ui["n12"].Click([] {
    if (BattleManager::Instance().EnterTestBattle()) Windows().ClearAllUI();
  });
  ui["n11"].Click([] { Windows().BackMainCity(); });
  ui["fanhui"].Click([] { Windows().OpenBackWindowPage(); });
}

void TestEnforceWindow::OnInit() {
  Content("TestEnforceWindow");
  ui["CloseButton"].Click([this] { Close(); });
}

void TestEnforceWindow::DoShowAnimation() {
  // The opposite transition is stopped first, so that a popup reopened while it is closing does
  // not play both at once.
  ui.Stop("HideAnim").Play("ShowAnim", [this] { OnShown(); });
}

void TestEnforceWindow::DoHideAnimation() {
  ui.Stop("ShowAnim").Play("HideAnim", [this] { HideImmediately(); });
}

}  // namespace vextor
