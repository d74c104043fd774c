// The ways into popups are free functions beside their subjects. Scripts know them as operations of the window manager:
//
//   ExportOnManager<OpenHelpWindow, ShowExplainWindow>(client);  // UIManager.Instance:OpenHelpWindow("Hero")
#pragma once

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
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
  constexpr std::pair<std::string_view, Action WarningCalls::*> answers[] = {
      {"confirmCall", &WarningCalls::confirmCall},
      {"cancelCall", &WarningCalls::cancelCall},
      {"notSelectCall", &WarningCalls::defaultCall}};
  for (const auto& [name, answer] : answers) {
    client.Export<Args>().Property(
        name, [answer = answer](const Args& args) { return args.calls.*answer; },
        [answer = answer](Args& args, Action call) { args.calls.*answer = std::move(call); });
  }
}

}  // namespace vextor
