// The inside of an environment: the only place, with its neighbours' bodies, that sees Lua's stack.
#pragma once

#include <lauxlib.h>
#include <lua.h>

#include <typeindex>
#include <unordered_map>

#include "engine/lua/LuaEnv.h"

namespace vextor {

/// A place in the registry of an environment.
struct LuaAnchor {
  ~LuaAnchor();

  std::weak_ptr<LuaState> state;
  int slot;
  int type;  ///< LUA_TTABLE ...
  const void* address;
};

class LuaState : public std::enable_shared_from_this<LuaState> {
 public:
  explicit LuaState(LuaEnv& env);
  ~LuaState();

  /// Null when the handle is empty or its environment is gone.
  static LuaState* Of(const LuaRef& ref);

  /// Runs `body` on an empty stack with room for a few values. An error that it raises ends it and is returned.
  Result<> Protected(const std::function<void(lua_State*)>& body);

  void Push(lua_State* stack, const LuaValue& value);
  void PushNative(lua_State* stack, std::string name, LuaNative native);
  LuaValue Read(lua_State* stack, int index);

  /// Gives the objects of the client their behaviour.
  void DefineObjects(lua_State* stack);
  void DefineClass(lua_State* stack, const std::shared_ptr<const LuaClassInfo>& info);

  LuaEnv& env;
  lua_State* const main;
  lua_State* caller = nullptr;  ///< the script thread whose call the client is serving
  std::unordered_map<std::type_index, std::shared_ptr<const LuaClassInfo>> classes;

 private:
  LuaValue FindMember(const LuaClassInfo& info, const LuaValue& self, const LuaValue& key);

  std::unordered_map<const LuaClassInfo*, LuaTable> classTables_;
};

}  // namespace vextor
