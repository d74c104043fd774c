// The ways into popups are free functions beside their subjects. Scripts know them as operations of the window manager:
//
//   ExportOnManager<OpenHelpWindow, ShowExplainWindow>(client);  // UIManager.Instance:OpenHelpWindow("Hero")
#pragma once

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/InnerFields.h"
#include "framework/windows/UIManager.h"
#include "game/common/WarningCalls.h"

namespace vextor {

template <auto function, class... Args>
void ExportOnManager(Client& client, void (*)(Args...)) {
  client.Export<UIManager>().Function(nameOf<function>, [](UIManager&, Args... args) { function(args...); });
}

template <auto... functions>
void ExportOnManager(Client& client) {
  (ExportOnManager<functions>(client, functions), ...);
}

/// Scripts know the answers of a question's record as fields of its own.
template <class Args>
void ExportQuestion(Client& client) {
  ExportInner<&Args::calls, &WarningCalls::confirmCall, &WarningCalls::cancelCall>(client);
  ExportInnerAs<&Args::calls, &WarningCalls::defaultCall>(client, "notSelectCall");
}

}  // namespace vextor
