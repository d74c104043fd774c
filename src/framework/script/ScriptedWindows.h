// Windows that are written in Lua: pages, popups and free-standing ones (docs/scripts.md).
#pragma once

#include "engine/lua/LuaValue.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

class Client;

/// Opens a scripted page; its InitData receives `param`.
struct LuaPageWindowArgs {
  LuaValues param;
};

/// Opens a scripted popup or free-standing window; its SetData receives `param`.
struct LuaEnforceWindowArgs {
  LuaValues param;
};

/// For a door: the number opens the module "UI.PageWindow.<its name>".
void AddLuaWindow(Client& client, WindowPage page);

/// The same with "UI.EnforceWindow.<its name>".
void AddLuaWindow(Client& client, EnforceWindowPage popup);

/// Free-standing windows, scripted components, and what both may use. It follows the window manager.
void AddScriptedWindows(Client& client);

}  // namespace vextor
