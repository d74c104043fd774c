// The host of the client's scripts: their one environment, and the way from a module's name to its asset.
#pragma once

#include "engine/lua/Override.h"
#include "framework/script/HotFixUseValue.h"
#include "framework/script/ScriptEvents.h"

namespace vextor {

class ScriptSystem : public Single<ScriptSystem> {
 public:
  /// With all that the doors have exported. The module "UI.Shop" or "UI/Shop" is the asset "Scripts/UI/Shop.lua".
  ScriptSystem();

  /// What the module returned; it runs only the first time. One that is missing or fails is logged and gives nil.
  LuaValue DoLuaFile(std::string_view module);

  /// The same for a module that the content need not have: if it is missing, nothing is logged.
  LuaValue DoLuaFileIfAny(std::string_view module) { return HasModule(module) ? DoLuaFile(module) : LuaValue(); }

  bool HasModule(std::string_view module) const;

  /// Lets the script function "release_cs_table" cut a disposed window's or component's data from the client's objects.
  void ReleaseCSTable(const LuaTable& data) const { state.GetFunction("release_cs_table")(data); }

  /// Calls the global function "Main" if there is one. The module of that name is the place to define it.
  void Main();

  /// The class table of that name; empty if there is none.
  LuaTable GetType(std::string_view name) const { return state.GetTable(name); }

  /// What the class table's function "new" makes; empty, and logged, if that is no table.
  static LuaTable CreateInstance(const LuaTable& type);

  /// Scripted behaviours are classes compiled into the client, not Lua classes.
  bool useScript = false;

  Overrides overrides;
  HotFixUseValue hotFixValues;
  ScriptEvents events;
  LuaEnv state;

 private:
  Subscription collecting_, attaching_;
};

inline ScriptSystem& Scripts() { return ScriptSystem::Instance(); }

}  // namespace vextor
