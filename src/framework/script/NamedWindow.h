// The window that a script names by its number: a float is a popup's, a whole number a page's (ScriptedWindows.cpp).
#pragma once

#include "engine/lua/LuaConvert.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

inline bool IsPopup(const LuaValue& window) { return std::holds_alternative<double>(window.Get()); }

/// What `ask` answers for the WindowPage or the EnforceWindowPage.
auto AskForWindow(const LuaValue& window, const auto& ask) {
  return IsPopup(window) ? ask(FromLua<EnforceWindowPage>(window)) : ask(FromLua<WindowPage>(window));
}

}  // namespace vextor
