#include "engine/lua/LuaEnv.h"

#include <lualib.h>

#include <cassert>

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/LuaState.h"

namespace vextor {
namespace {

constexpr luaL_Reg libraries[] = {
    {LUA_GNAME, luaopen_base},          {LUA_LOADLIBNAME, luaopen_package}, {LUA_TABLIBNAME, luaopen_table},
    {LUA_STRLIBNAME, luaopen_string},   {LUA_MATHLIBNAME, luaopen_math},    {LUA_UTF8LIBNAME, luaopen_utf8},
    {LUA_COLIBNAME, luaopen_coroutine}, {LUA_OSLIBNAME, luaopen_os},        {LUA_DBLIBNAME, luaopen_debug}};

// Takes away what reaches the device: files, programs, native libraries, and bytecode, which Lua runs unchecked. Of
// Lua's own ways to find a module only the first stays, which looks in package.preload.
constexpr const char* setUp = R"(
  local log = ...
  local compile, loaded = load, package.loaded
  function load(code, name, _, ...) return compile(code, name, "t", ...) end
  dofile, loadfile = nil
  os = {clock = os.clock, date = os.date, difftime = os.difftime, time = os.time}
  debug = {traceback = debug.traceback}
  loaded.os, loaded.debug = os, debug
  package.searchers = {package.searchers[1]}
  package.loadlib, package.searchpath = nil
  package.path, package.cpath = '', ''
  function print(...)
    local words = table.pack(...)
    for i = 1, words.n do words[i] = tostring(words[i]) end
    log(table.concat(words, "\t"))
  end)";

}  // namespace

LuaEnv::LuaEnv() : state_(std::make_shared<LuaState>(*this)) {
  const auto open = [this](lua_State* stack) {
    for (const auto& [name, library] : libraries) {
      luaL_requiref(stack, name, library, true);
      lua_pop(stack, 1);
    }
    state_->DefineObjects(stack);
    lua_pushglobaltable(stack);
    globals_ = state_->Read(stack, -1).Table();
  };
  state_->Protected(open).value();
  Load({"LuaEnv", setUp}).value().Call([](std::string_view line) { LogSystem::Debug("{0}", line); }).value();
}

LuaEnv::~LuaEnv() { assert(!state_->caller && "a script is still running"); }

void LuaEnv::AddLoader(Loader loader) {
  const LuaTable searchers = GetTable("package").GetTable("searchers");
  searchers.Set(searchers.List().size() + 1, [this, loader = std::move(loader)](std::string_view module) -> LuaValue {
    const auto chunk = loader(module);
    return chunk ? ToLua(*this, Load(*chunk)) : Format("no script '{0}'", module);
  });
}

void LuaEnv::Export(const LuaExports& exports) {
  const auto define = [&](lua_State* stack) {
    for (const auto& [name, info] : exports.Classes()) state_->DefineClass(stack, info);
  };
  state_->Protected(define).value();
}

Result<LuaFunction> LuaEnv::Load(const LuaChunk& chunk) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  std::string_view code = chunk.code;
  if (code.starts_with(byteOrderMark)) code.remove_prefix(byteOrderMark.size());

  LuaValue outcome;  // the function, or the text of a syntax error
  const Result<> loaded = state_->Protected([&](lua_State* stack) {
    luaL_loadbufferx(stack, code.data(), code.size(), ("@" + chunk.name).c_str(), "t");
    outcome = state_->Read(stack, -1);
  });
  if (!loaded) return loaded.error();
  if (!outcome.Function()) return Fail("{0}", outcome.ToString());
  return outcome.Function();
}

Result<LuaValue> LuaEnv::Run(std::string code, std::string name) {
  const auto function = Load({std::move(name), std::move(code)});
  if (!function) return function.error();
  return function->Call();
}

Result<LuaValue> LuaEnv::Require(std::string_view module) { return GetFunction("require").Call(module); }

LuaTable LuaEnv::NewTable() {
  LuaTable table;
  const auto make = [&](lua_State* stack) {
    lua_newtable(stack);
    table = state_->Read(stack, -1).Table();
  };
  (void)state_->Protected(make);  // a script that has used up its stack gets an empty handle
  return table;
}

LuaFunction LuaEnv::NewFunction(std::string name, LuaNative native) {
  LuaFunction function;
  const auto make = [&](lua_State* stack) {
    state_->PushNative(stack, std::move(name), std::move(native));
    function = state_->Read(stack, -1).Function();
  };
  (void)state_->Protected(make);
  return function;
}

std::shared_ptr<const LuaClassInfo> LuaEnv::ClassOf(std::type_index type) const {
  const auto found = state_->classes.find(type);
  return found == state_->classes.end() ? nullptr : found->second;
}

size_t LuaEnv::BytesInUse() const {
  return size_t{1024} * lua_gc(state_->main, LUA_GCCOUNT) + lua_gc(state_->main, LUA_GCCOUNTB);
}

void LuaEnv::CollectGarbage() { lua_gc(state_->main, LUA_GCCOLLECT); }

}  // namespace vextor
