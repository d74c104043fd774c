#include "engine/lua/Override.h"

#include "engine/LogSystem.h"

namespace vextor {

std::set<std::string_view>& Overrides::Hooks() {
  static std::set<std::string_view> hooks;
  return hooks;
}

void Overrides::OfferTo(LuaEnv& env) {
  const auto install = [this](const std::string& owner, const std::string& name, const LuaFunction& function) {
    if (!Hooks().contains(owner + "." + name)) throw LuaError(Format("{0}.{1} cannot be overridden", owner, name));
    replacements_.erase(owner + "." + name);
    if (function) replacements_.emplace(owner + "." + name, std::make_shared<Replacement>(Replacement{function}));
  };
  env.Globals().Set("Override", env.NewFunction("Override", lua_detail::Native(install)));
}

void Overrides::Run(const std::string& name, std::initializer_list<Argument> arguments, lua_detail::FieldSetter take,
                    void* result) {
  const auto found = replacements_.find(name);
  if (found == replacements_.end() || found->second->running || !found->second->function) return;

  const std::shared_ptr<Replacement> replacement = found->second;  // it may take itself back
  replacement->running = true;
  const std::shared_ptr<Replacement> call(replacement.get(), [](Replacement* ended) { ended->running = false; });
  try {
    LuaValues values;
    for (const auto& [lend, value] : arguments) values.push_back(lend(*replacement->function.Env(), value, call));
    const auto results = replacement->function.CallWith(values);
    if (!results) throw LuaError(results.error().reason);
    take(results->empty() ? LuaValue() : results->front(), result);
  } catch (const LuaError& error) {
    LogSystem::Error("override of {0}: {1}", name, error.what());
  }
}

}  // namespace vextor
