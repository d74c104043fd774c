// The tables as scripts see them. Rows cross as JSON, so no row type needs a binding of its own.
#include <boost/json/value.hpp>

#include "engine/lua/LuaClass.h"
#include "framework/GameEngine.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/MaskWordDataSet.h"
#include "framework/tables/Tables.h"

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

/// A copy of a row; nil for none.
struct ScriptRow {
  LuaValue ToScript(LuaEnv& env) const { return json ? ValueOf(env, ParseJson(*json).value()) : LuaValue(); }

  std::optional<std::string> json;
};

/// Holds only the set's name, since a script may keep it for longer than the tables live.
class DataSet {
 public:
  static std::optional<DataSet> Named(DataManager& manager, std::string_view name) {
    return manager.GetData(name) ? std::optional(DataSet(name)) : std::nullopt;
  }

  std::vector<ScriptRow> Rows(std::string_view listName) const {
    const TableList& list = List(listName);
    std::vector<ScriptRow> rows;
    for (size_t i = 0; i < list.Size(); ++i) rows.push_back({list.RowJson(i)});
    return rows;
  }

  ScriptRow Find(std::string_view listName, const LuaValue& key) const {
    const TableList& list = List(listName);
    if (!list.keys) throw LuaError(Format("the rows of {0} have no key", listName));
    const auto* text = std::get_if<std::string>(&key.Get());
    const auto position = text ? list.keys->Position(*text) : list.keys->Position(FromLua<int>(key));
    return position ? ScriptRow{list.RowJson(*position)} : ScriptRow{};
  }

 private:
  explicit DataSet(std::string_view name) : name_(name) {}

  const TableList& List(std::string_view listName) const {
    auto* manager = DataManager::Find();
    const TableList* list = manager ? manager->GetData(name_)->FindList(listName) : nullptr;
    if (!list) throw LuaError(Format("{0} has no list {1}", name_, listName));
    return *list;
  }

  std::string name_;
};

}  // namespace

void ExportTables(Client& client) {
  client.Export<DataManager>().Function("GetData", DataSet::Named).Property("maskwordDataSet", [](DataManager&) {
    return MaskWordDataSet::Find();
  });
  client.Export<GameEngine>().Static("DataMgr", DataManager::Find);
  client.Export<DataSet>().Members<&DataSet::Rows, &DataSet::Find>();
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
}

void Client::AddTable(const TableRecipe& recipe) {
  tables.push_back(&recipe);
  const std::string_view field = recipe.name.field;
  if (!field.empty())
    Export<DataManager>().Property(field, [field](DataManager& manager) { return DataSet::Named(manager, field); });
}

}  // namespace vextor
