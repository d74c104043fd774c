/*
 * Creates a script's object and calls its functions by type. Construction finds the class and
 * makes the instance; Enable then stores one function per type in a fixed array, and Call goes
 * through Run, which puts the instance in front of the arguments. Enabling has to come before
 * calling, since Run looks only in that array. Failures are logged and leave empty members behind,
 * which later calls detect.
 */
#include "framework/script/Script.h"

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

using enum ScriptFunctionType;

// The names run from PassObject, whose value is 0, to OnDestroy, so a type's value is also its
// index: SetData is 1.
std::string_view NameOf(ScriptFunctionType type) { return enumNames<PassObject, OnDestroy>[static_cast<size_t>(type)]; }

void LogMissingClass(std::string_view name) { LogSystem::Error("can not find class [{0}] in UI.dll.", name); }
void LogMissingInstance(std::string_view name) { LogSystem::Error("can not create instance for class [{0}].", name); }

}  // namespace

std::unique_ptr<Script> Script::Create(std::string className) {
  if (Scripts().useScript) return std::make_unique<ScriptCSharp>(std::move(className));
  return std::make_unique<ScriptLua>(std::move(className));
}

bool Script::Enable(ScriptFunctionType type) { return Enable(type, NameOf(type)); }

bool Script::Enable(ScriptFunctionType type, std::string_view name) {
  // A class without such a function leaves an empty entry here, for which Has is false and Run
  // refuses the call.
  methods_[static_cast<size_t>(type)] = typeClass.GetFunction(name);
  return true;
}

bool Script::Run(ScriptFunctionType type, LuaArgs parameters) const {
  const LuaFunction& method = methods_[static_cast<size_t>(type)];
  if (!method || instance.IsNil()) {
    LogSystem::Error("the method [{0}] or instance [{1}] of {2} is null.", NameOf(type), instance.ToString(),
                     stringClass);
    return false;
  }
  LuaValues args{instance};
  // The instance comes first, as `self`, just as in a `object:Method(...)` call.
  args.insert(args.end(), parameters.begin(), parameters.end());
  if (const auto done = method.CallWith(args); !done) {
    LogSystem::Error("{0}.{1} Message:{2}", stringClass, NameOf(type), done.error().reason);
  }
  // True means that the function was called, even if it raised an error.
  return true;
}

ScriptLua::ScriptLua(std::string className) : Script(std::move(className)) {
  typeClass = Scripts().GetType(stringClass);
  if (!typeClass) {
    LogMissingClass(stringClass);
    return;
  }
  instance = ScriptSystem::CreateInstance(typeClass);
  if (instance.IsNil()) LogMissingInstance(stringClass);
}

bool ScriptLua::Call(ScriptFunctionType type, const LuaValue& argument) const {
  LuaEnv* const env = typeClass.Env();
  // Lua classes expect their parameters as a list, so a record r arrives as {r}; the argument of
  // PassObject goes on unwrapped. Without an environment no list can be made, and the bare
  // argument goes to Run.
  return Script::Call(type, type == PassObject || !env ? argument : ToLua(*env, std::array{argument}));
}

ScriptCSharp::ScriptCSharp(std::string className) : Script(std::move(className)) {
  const auto& classes = Client::Instance().exports->Classes();
  const auto found = classes.find(stringClass);
  if (found == classes.end()) {
    LogMissingClass(stringClass);
    return;
  }
  typeClass = Scripts().GetType(stringClass);
  // Constructors are tried in order with no arguments, and the first that succeeds supplies the
  // instance. Those that fail are passed over without a message of their own.
  for (const LuaNative& construct : found->second->constructors) {
    if (const auto made = Scripts().state.NewFunction(stringClass, construct).Call()) {
      instance = *made;
      return;
    }
  }
  LogMissingInstance(stringClass);
}

bool ScriptCSharp::Enable(ScriptFunctionType type, std::string_view name) {
  Script::Enable(type, name);
  // The base call above must come first, because Has reads the entry that it fills. Only Init and
  // PassObject are mandatory, and a missing class was already logged by the constructor.
  if (!typeClass || Has(type) || (type != Init && type != PassObject)) return true;
  LogSystem::Error("the argument of {0} in class {1} is not {2}.", name, stringClass,
                   type == Init ? "EventArgs" : "a list of scene objects");
  return false;
}

}  // namespace vextor
