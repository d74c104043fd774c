// A component class that is written in Lua. The script "UI/ComponentReg" says which package items have one:
//
//   UIManager.Instance:RegisterLuaComponent("ui://Activity/Banner", function() return LuaComponent("UI/Banner") end)
#pragma once

#include "engine/lua/LuaValue.h"
#include "engine/ui/Widget.h"

namespace vextor {

class Client;

class LuaComponent : public Widget {
 public:
  /// What a script's creator returns. One node serves every kind, so all that the kinds differ in is `updates`.
  struct ComponentRecipe {
    std::string luaFile;
    bool updates = false;
  };

  explicit LuaComponent(ComponentRecipe recipe) : recipe_(std::move(recipe)) {}
  ~LuaComponent() override;

  void OnInit() override;
  void Update() override;

  /// The script's own, with the node as "cself"; empty if the module gave no table.
  LuaTable dataTable;

 private:
  ComponentRecipe recipe_;
  LuaFunction luaUpdate_;
};

struct ScriptedComponent {
  LuaTable instance, module;
};

/// Runs the module and has it construct an instance for the node. Both are empty if it gives no table.
ScriptedComponent ConstructLuaComponet(const Node& component, const std::string& file);

void ExportLuaComponents(Client& client);

}  // namespace vextor
