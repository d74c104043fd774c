#include "framework/tables/ScriptTables.h"

#include <boost/json/value.hpp>

#include "framework/GameEngine.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/ConstantTables.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/MaskWordDataSet.h"
#include "framework/tables/TextTables.h"

namespace vextor {
namespace {

LuaValue ValueOf(LuaEnv& env, const JsonValue& json) {
  if (json.is_bool()) return json.get_bool();
  if (json.is_int64()) return json.get_int64();
  if (json.is_double()) return json.get_double();
  if (json.is_string()) return std::string_view(json.get_string());
  const LuaTable table = env.NewTable();
  if (const auto* object = json.if_object()) {
    for (const auto& member : *object) table.SetValue(std::string_view(member.key()), ValueOf(env, member.value()));
  } else if (const auto* list = json.if_array()) {
    for (size_t i = 0; i < list->size(); ++i) table.SetValue(i + 1, ValueOf(env, (*list)[i]));
  }
  return table;
}

/// A copy. Rows cross as JSON, so that no row type needs a binding of its own.
LuaValue RowOf(LuaEnv& env, const TableList& list, size_t position) {
  return ValueOf(env, ParseJson(list.RowJson(position)).value());
}

const TableSet* SetNamed(std::string_view name) {
  auto* manager = DataManager::Find();
  return manager ? manager->GetData(name) : nullptr;
}

const TableSet& LoadedSet(std::string_view name) {
  const TableSet* set = SetNamed(name);
  if (!set) throw LuaError(Format("{0} is not loaded", name));
  return *set;
}

/// An empty table that `metatable` answers for.
LuaValue StandIn(LuaEnv& env, const LuaTable& metatable) {
  return env.GetFunction("setmetatable")(env.NewTable(), metatable);
}

/// Stands for a list as a sequence with the function `Find`. Only the rows that are asked for are copied.
struct ScriptList {
  const TableList& List() const { return *LoadedSet(set).FindList(name); }

  LuaValue Find(LuaEnv& env, LuaArgs args) const {
    const TableList& list = List();
    if (!list.keys) throw LuaError(Format("the rows of {0} have no key", name));
    if (args.size() != 2) throw LuaError(Format("write {0}:Find(key)", name));
    const auto* text = std::get_if<std::string>(&args[1].Get());
    const auto position = text ? list.keys->Position(*text) : list.keys->Position(FromLua<int>(args[1]));
    return position ? RowOf(env, list, *position) : LuaValue();
  }

  LuaValue Index(LuaEnv& env, const LuaValue& key) const {
    if (key.ToString() == "Find") return env.NewFunction("Find", std::bind_front(&ScriptList::Find, *this));
    const auto position = static_cast<size_t>(key.Or<int64_t>(0)) - 1;
    return position < List().Size() ? RowOf(env, List(), position) : LuaValue();
  }

  LuaValue ToScript(LuaEnv& env) const {
    const LuaTable metatable = env.NewTable();
    metatable.Set("__index", [*this, &env](const LuaTable&, const LuaValue& key) { return Index(env, key); });
    metatable.Set("__len", [*this](LuaArgs) { return List().Size(); });
    metatable.Set("__pairs", env.GetFunction("ipairs"));
    return StandIn(env, metatable);
  }

  std::string set, name;
};

}  // namespace

LuaValue ScriptDataSet::ToScript(LuaEnv& env) const {
  if (!SetNamed(name)) return {};
  const LuaTable metatable = env.NewTable();
  metatable.Set("__index", [name = name, &env](const LuaTable&, const std::string& member) -> LuaValue {
    const TableSet& set = LoadedSet(name);
    if (set.FindList(member)) return ScriptList{name, member}.ToScript(env);
    const LuaFunction lookUp = env.GetTable(set.TypeName()).GetFunction(member);
    if (!lookUp) throw LuaError(Format("{0} has no list or look-up {1}", set.TypeName(), member));
    return lookUp;
  });
  return StandIn(env, metatable);
}

void ExportTables(Client& client) {
  client.Export<DataManager>()
      .Function("GetData", [](DataManager&, std::string name) { return ScriptDataSet{std::move(name)}; })
      .Property("maskwordDataSet", [](DataManager&) { return MaskWordDataSet::Find(); });
  client.Export<GameEngine>().Static("DataMgr", DataManager::Find).Static("configLoader", DataManager::Find);
  client.Export("ConfigLoader").Static("Instance", DataManager::Find);
  client.Export<MaskWordDataSet>().Members<&MaskWordDataSet::IsMaskWord, &MaskWordDataSet::FilterMaskWorld>();

  using Constants = ConstantDataTool;
  client.Export("ConstantDataTool")
      .Members<&Constants::GetStrVal, &Constants::GetIntVal, &Constants::GetFloatVal, &Constants::GetListInt,
               &Constants::GetStrVal_Local, &Constants::GetIntVal_Local, &Constants::GetFloatVal_Local>();

  using Texts = LocalizedDataTool;
  client.Export("LocalizedDataTool")
      .Members<&Texts::GetEquip, &Texts::GetEquipQuality, &Texts::GetEquipQualityType, &Texts::GetEquipAttr,
               &Texts::GetAttr>()
      .Function("GetString", [](int id) { return Texts::GetString(id); })
      .Function("GetString", [](std::string_view key) { return Texts::GetString(key); })
      .Function("GetStringWithFormat",
                [](std::string_view key, LuaArgs args) { return FormatScriptValues(Texts::GetString(key), args); });
  client.Export<ChineseStringUtility>()
      .Members<&ChineseStringUtility::ContainsChinese, &ChineseStringUtility::traditionalized>();
}

void Client::AddTable(const TableRecipe& recipe) {
  tables.push_back(&recipe);
  if (recipe.offer) recipe.offer(*exports);
  const ScriptDataSet set{std::string(recipe.name.field)};
  if (!set.name.empty()) Export<DataManager>().Property(set.name, [set](DataManager&) { return set; });
}

}  // namespace vextor
