/*
 * Registers an extra name whose factory gathers a call's arguments into one table of fields and
 * gives it to the record's own first constructor.
 */
#include "framework/script/RecordNames.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {

void NameRecord(Client& client, const std::type_info& record, std::string_view name,
                std::vector<std::string_view> order) {
  client.Export(name).Factory([&record, order = std::move(order)](LuaArgs values) {
    LuaEnv& env = Scripts().state;
    LuaTable fields = values.size() == 1 ? values[0].Table() : LuaTable();
    if (!fields) {
      fields = env.NewTable();
      // With the order {"a", "b"}, the values 1, 2, 3 give {a = 1, b = 2}; surplus values are
      // dropped and missing ones stay unset.
      for (size_t i = 0; i < std::min(values.size(), order.size()); ++i) fields.SetValue(order[i], values[i]);
    }
    return env.ClassOf(record)->constructors.front()(env, LuaValues{fields});
  });
}

}  // namespace vextor
