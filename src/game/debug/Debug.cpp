// What the developers' tools add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/GameEngine.h"
#include "game/debug/DebugMessages.h"
#include "game/debug/FPSCollect.h"
#include "game/debug/ui/DebugConsole.h"
#include "game/debug/ui/DebugEnforceWindow.h"
#include "game/debug/ui/TestWindows.h"

namespace vextor {
namespace {

std::shared_ptr<void> ConsoleForTesters() {
  return GameEngine::Instance().useDebugConsole ? std::make_shared<DebugConsole>() : nullptr;
}

}  // namespace

void AddDebug(Client& client) {
  client.Messages(DebugMessages());
  client.Manager<FPSCollect>(Phase::Init);
  client.managers.push_back({Phase::PostInitOther, ConsoleForTesters});

  client.Page(WindowPage::BattleStartWindow, Make<TestBattlePage>);
  client.Popup(EnforceWindowPage::TestEnforceWindow, Make<TestEnforceWindow>);
  client.Popup(EnforceWindowPage::DebugEnforceWindow, Make<DebugEnforceWindow>);

  client.Export<FPSCollect>().Members<&FPSCollect::GetDeviceAverageFps, &FPSCollect::CollectDeviceFps>();
  client.Export<DebugConsole>().Members<&DebugConsole::Execute>();
  client.Export<GameEngine>().Static("fpsCollection", FPSCollect::Find).Static("debugConsole", DebugConsole::Find);
}

}  // namespace vextor
