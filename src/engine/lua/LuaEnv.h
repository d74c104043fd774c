// One world of Lua 5.4 scripts. It belongs to the main thread.
#pragma once

#include <optional>
#include <stdexcept>
#include <typeindex>

#include "engine/lua/LuaValue.h"

namespace vextor {

class LuaExports;
class LuaState;

/// A function of the client as scripts call it. What it throws becomes an error of the calling script.
using LuaNative = std::function<LuaValue(LuaEnv&, LuaArgs)>;

/// Thrown by a function of the client to refuse a script's call.
struct LuaError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

struct LuaChunk {
  std::string name;  ///< the file that error messages name
  std::string code;
};

class LuaEnv {
 public:
  /// Finds the module that a script requires.
  using Loader = std::function<std::optional<LuaChunk>(std::string_view module)>;

  /// With Lua as a language: no files, no programs. `print` writes to the log and `require` asks only the loaders.
  LuaEnv();
  LuaEnv(const LuaEnv&) = delete;
  LuaEnv& operator=(const LuaEnv&) = delete;

  /// Not while one of its scripts is running.
  ~LuaEnv();

  void AddLoader(Loader loader);

  /// Makes each class a global of its name.
  void Export(const LuaExports& exports);

  /// Compiles without running.
  [[nodiscard]] Result<LuaFunction> Load(const LuaChunk& chunk);

  /// The chunk's first result, or its error with a traceback.
  [[nodiscard]] Result<LuaValue> Run(std::string code, std::string name = "chunk");

  /// Runs the module unless it has run before, and gives what it returned.
  [[nodiscard]] Result<LuaValue> Require(std::string_view module);

  const LuaTable& Globals() const { return globals_; }
  LuaTable GetTable(std::string_view name) const { return globals_.GetTable(name); }
  LuaFunction GetFunction(std::string_view name) const { return globals_.GetFunction(name); }

  LuaTable NewTable();
  LuaFunction NewFunction(std::string name, LuaNative native);

  /// How the class was exported; null when it was not.
  std::shared_ptr<const LuaClassInfo> ClassOf(std::type_index type) const;

  size_t BytesInUse() const;
  void CollectGarbage();

 private:
  friend class LuaState;
  std::shared_ptr<LuaState> state_;
  LuaTable globals_;
};

}  // namespace vextor
