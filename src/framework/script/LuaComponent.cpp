/*
 * Lets Lua modules drive UI components. A script binds a package address to a creator, which gives
 * a recipe when a widget is made for that address. OnInit runs the recipe's module and has it
 * build an instance table around the node, and Update passes that table to the module's OnUpdate.
 * Scripts reach the same table through the node's dataTable, and the destructor releases it to the
 * script host.
 */
#include "framework/script/LuaComponent.h"

#include "engine/lua/LuaClass.h"
#include "engine/ui/Packages.h"
#include "framework/Client.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

void RegisterLuaComponent(UIManager&, std::string_view address,
                          const std::function<LuaComponent::ComponentRecipe()>& create) {
  if (!create) throw LuaError("the creator is missing");
  const auto isOne = [](const Widget& widget) { return dynamic_cast<const LuaComponent*>(&widget) != nullptr; };
  Packages::Instance().Bind(address, {{}, [create] { return std::make_unique<LuaComponent>(create()); }, isOne});
}

}  // namespace

LuaComponent::~LuaComponent() {
  // Find, since the script host may be gone before the widget, and then there is nothing to
  // release.
  if (ScriptSystem* const scripts = ScriptSystem::Find()) scripts->ReleaseCSTable(dataTable);
}

ScriptedComponent ConstructLuaComponet(const Node& component, const std::string& file) {
  const LuaTable module = Scripts().DoLuaFile(file).Table();
  if (!module) return {};
  const LuaTable instance = Scripts().state.NewTable();
  // The node must be in the table before ConstructFromXML runs, so that the module can already
  // work with it there.
  instance.Set("cself", component);
  module.GetFunction("ConstructFromXML")(instance);
  return {instance, module};
}

void LuaComponent::OnInit() {
  const auto [instance, module] = ConstructLuaComponet(ui, recipe_.luaFile);
  dataTable = instance;
  // For the other kinds luaUpdate_ stays empty, and the call in Update has no effect.
  if (recipe_.updates) luaUpdate_ = module.GetFunction("OnUpdate");
}

void LuaComponent::Update() { luaUpdate_(dataTable); }

void ExportLuaComponents(Client& client) {
  for (const std::string_view kind :
       {"LuaComponent", "LuaButton", "LuaComboBox", "LuaLabel", "LuaProgressBar", "LuaSlider"}) {
    // Only the first kind gets updates: LuaButton("UI/Shop") gives the recipe {"UI/Shop", false}.
    client.Export(kind).Factory([updates = kind == "LuaComponent"](std::string luaFile) {
      return LuaComponent::ComponentRecipe{std::move(luaFile), updates};
    });
  }
  client.Export<UIManager>().Function("RegisterLuaComponent", &RegisterLuaComponent);
  client.Export<Node>().Property("dataTable", [](const Node& node) {
    const auto* component = node.Is<LuaComponent>();
    return component ? component->dataTable : LuaTable();
  });
}

}  // namespace vextor
