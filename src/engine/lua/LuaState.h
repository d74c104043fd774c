// The inside of an environment: the only place, with its neighbours' bodies, that sees Lua's stack.
#pragma once

#include <lauxlib.h>
#include <lua.h>

#include <optional>
#include <typeindex>
#include <unordered_map>

#include "engine/lua/LuaEnv.h"

namespace vextor {

/// Set while a function runs, and while anything runs that it has handed to the client: a dialog's answer, a timer.
using LuaMarks = std::vector<std::weak_ptr<bool>>;

/// A place in the registry of an environment.
struct LuaAnchor {
  ~LuaAnchor();

  std::weak_ptr<LuaState> state;
  int slot;
  int type;  ///< LUA_TTABLE ...
  const void* address;
  LuaMarks marks;
};

/// A function of the client that a script has replaced, and its answer once the replacement has called it.
struct LuaOriginal {
  /// Null for what is no object.
  static const void* AddressOf(const LuaValue& value);
  void Note(std::string_view called, LuaArgs args, const LuaValue& given);

  std::string_view name;
  const void* object = nullptr;  ///< whose function it is, if anybody's: another's answer is no answer
  LuaValues given;               ///< to the replacement
  std::optional<LuaValue> answer;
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
  /// Pushes what a script gets from the client: a function that carries marks brings them along.
  void Hand(lua_State* stack, const LuaValue& value);
  void PushNative(lua_State* stack, std::string name, LuaNative native);
  LuaValue Read(lua_State* stack, int index, const LuaMarks& marks = {});

  /// The same function with a mark of its own.
  LuaFunction Marked(const LuaFunction& function, const std::weak_ptr<bool>& mark);

  /// Gives the objects of the client their behaviour.
  void DefineObjects(lua_State* stack);
  void DefineClass(lua_State* stack, const std::shared_ptr<const LuaClassInfo>& info);

  LuaEnv& env;
  lua_State* const main;
  lua_State* caller = nullptr;          ///< the script thread whose call the client is serving
  LuaMarks marks;                       ///< of the running function
  std::vector<LuaOriginal*> originals;  ///< of the replacements at work
  std::unordered_map<std::type_index, std::shared_ptr<const LuaClassInfo>> classes;

 private:
  LuaValue FindMember(const LuaClassInfo& info, const LuaValue& self, const LuaValue& key);

  std::unordered_map<const LuaClassInfo*, LuaTable> classTables_;
};

}  // namespace vextor
