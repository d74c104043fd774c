// The logic of a scripted behaviour: an object of a Lua class, or of an exported class of the client.
#pragma once

#include <array>

#include "engine/lua/LuaValue.h"

namespace vextor {

/// Each is also the name of the function that it stands for; that of PassObject is the host's choice.
enum class ScriptFunctionType {
  PassObject,
  SetData,
  Awake,
  Init,
  Release,
  Update,
  LateUpdate,
  FixUpdate,
  OnEnable,
  OnDisable,
  RegistEvent,
  UnRegistEvent,
  OnDestroy,
};

class Script {
 public:
  /// Of the kind that ScriptSystem::useScript asks for. A class that is missing or makes no instance is logged, and
  /// every call of that script fails.
  static std::unique_ptr<Script> Create(std::string className);

  virtual ~Script() = default;

  /// Looks the function up, once. False, and logged, only for a compiled class that lacks its Init or its PassObject.
  virtual bool Enable(ScriptFunctionType type, std::string_view name);
  bool Enable(ScriptFunctionType type);

  bool Has(ScriptFunctionType type) const { return bool(methods_[static_cast<size_t>(type)]); }

  /// False without a class, and once the scripts' environment has ended.
  bool Alive() const { return bool(typeClass); }

  /// False, and logged, if the function is not enabled or there is no instance. An error inside it is only logged.
  bool Call(ScriptFunctionType type) const { return Run(type, {}); }
  /// For Init and SetData with their record, and for PassObject with its objects.
  virtual bool Call(ScriptFunctionType type, const LuaValue& argument) const { return Run(type, {&argument, 1}); }

 protected:
  explicit Script(std::string className) : stringClass(std::move(className)) {}

  bool Run(ScriptFunctionType type, LuaArgs parameters) const;

  const std::string stringClass;
  LuaTable typeClass;
  LuaValue instance;

 private:
  std::array<LuaFunction, static_cast<size_t>(ScriptFunctionType::OnDestroy) + 1> methods_;
};

/// A global table with a function "new". Its functions receive (self, parameters), the second a list or nil.
class ScriptLua : public Script {
 public:
  explicit ScriptLua(std::string className);
  bool Call(ScriptFunctionType type, const LuaValue& argument) const override;
};

/// A class that a door has exported with a constructor that takes nothing.
class ScriptCSharp : public Script {
 public:
  explicit ScriptCSharp(std::string className);
  bool Enable(ScriptFunctionType type, std::string_view name) override;
};

}  // namespace vextor
