#include "framework/script/ScriptSystem.h"

#include "engine/LogSystem.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "engine/Utf8.h"
#include "engine/scene/Scene.h"
#include "framework/GameEngine.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/script/VextorBehaviour.h"

namespace vextor {
namespace {

std::optional<LuaChunk> FindModule(std::string_view module) {
  const std::string path = ReplaceAll(std::string(module), ".", "/");
  auto code = ResourceLoader::GetScript(path);
  if (!code) return std::nullopt;
  if (ToCodePoints(*code).find(U'\uFFFD') != std::u32string::npos)
    LogSystem::Error("Scripts/{0}.lua is not in UTF-8: its texts will have boxes for letters", path);
  return LuaChunk{Format("Scripts/{0}.lua", path), std::move(*code)};
}

}  // namespace

ScriptSystem::ScriptSystem() {
  state.AddLoader(FindModule);
  state.Export(*Client::Instance().exports);
  overrides.OfferTo(state);
  // The scripts' dice follow the game's, so that a seeded run can be repeated.
  state.GetTable("math").GetFunction("randomseed")(Random::Range(0, std::numeric_limits<int>::max()));
  attaching_ = Scene::Instance().behaviourWanted.Connect(VextorBehaviour::Attach);
  if (GameEngine* const engine = GameEngine::Find()) {
    useScript = engine->config.useScript;
    collecting_ = engine->unloadUnused.Connect([this] { state.CollectGarbage(); });
  }
}

LuaValue ScriptSystem::DoLuaFile(std::string_view module) {
  auto result = state.Require(module);
  if (result) return *std::move(result);
  LogSystem::Error("{0}", result.error().reason);
  return {};
}

bool ScriptSystem::HasModule(std::string_view module) const {
  return state.GetTable("package").GetTable("loaded").Get(module).IsTrue() || FindModule(module);
}

void ScriptSystem::Main() {
  DoLuaFileIfAny("Main");
  state.GetFunction("Main")();
}

LuaTable ScriptSystem::CreateInstance(const LuaTable& type) {
  const LuaFunction create = type.GetFunction("new");
  const LuaTable instance = create(type).Table();
  if (!type) {
    LogSystem::Error("template type can not be null.");
  } else if (!create) {
    LogSystem::Error("can not find ctor in type{0}", LuaValue(type).ToString());
  } else if (!instance) {
    LogSystem::Error("can not create instance for class [{0}].", LuaValue(type).ToString());
  }
  return instance;
}

}  // namespace vextor
