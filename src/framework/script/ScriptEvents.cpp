#include "framework/script/ScriptEvents.h"

#include "engine/lua/LuaClass.h"
#include "framework/script/ScriptMessages.h"

namespace vextor {
namespace {

LuaFunction MethodOf(const LuaValue& handler) {
  return handler.Function() ? handler.Function() : handler.Table().GetFunction("method");
}

}  // namespace

void ScriptEvents::RegisterEvent(EventId id, const LuaValue& handler) {
  const LuaFunction method = MethodOf(handler);
  if (!method) return;
  LuaTable target = handler.Table().GetTable("target");
  const auto first = std::ranges::find(handlers_, method, &Registration::method);
  if (!target && first != handlers_.end()) target = first->target;

  const auto call = [method, target, bare = bool(handler.Function())](const EventArgs& args) {
    bare ? method(args) : method(target, args);
  };
  handlers_.push_back({id.number, method, target, vextor::RegisterEvent(id, call)});
}

void ScriptEvents::UnRegisterEvent(EventId id, const LuaValue& handler) {
  EndOne(handlers_, id, MethodOf(handler), handler.Table().GetTable("target"));
}

void ScriptEvents::RegisterClockEvent(EventId id, const LuaFunction& handler, double interval,
                                      EventSystem::Fires fires) {
  // The table is only a name tag, by which an entry that has fired finds itself among its twins.
  const LuaTable tag = handler ? handler.Env()->NewTable() : LuaTable();
  const auto fire = [=, this] {
    const LuaFunction call = handler;
    if (fires == EventSystem::Fires::Once) EndOne(clocks_, id, handler, tag);
    call();
  };
  clocks_.push_back({id.number, handler, tag, EventSystem::Instance().RegisterClockEvent(id, fire, interval, fires)});
}

void ScriptEvents::RegisterDateEvent(EventId id, const LuaFunction& handler, EventSystem::Date date) {
  const double due = EventSystem::GetUTCTime(date) - EventSystem::GetServerTime();
  if (due > 0) RegisterClockEvent(id, handler, due, EventSystem::Fires::Once);
}

void ScriptEvents::UnRegisterClockEvent(EventId id, const LuaFunction& handler) { EndOne(clocks_, id, handler, {}); }

void ScriptEvents::EndOne(std::vector<Registration>& list, EventId id, const LuaFunction& method,
                          const LuaTable& target) {
  const auto found = std::ranges::find_if(list, [&](const Registration& entry) {
    return entry.id == id.number && entry.method == method && (!target || entry.target == target);
  });
  if (found != list.end()) list.erase(found);
}

LuaValue EventArgs::ToScript(LuaEnv& env) const {
  if (const auto* value = As<LuaValue>()) return *value;
  if (auto type = env.ClassOf(type_)) {
    return LuaObject{std::move(type), lua_detail::Owning(std::const_pointer_cast<void>(record_))};
  }
  return MessageToTable(env, *this);
}

void EventArgs::FromScript(const LuaValue& value) {
  if (const auto* object = std::get_if<LuaObject>(&value.Get())) {
    if (!object->type->copy) throw lua_detail::Mismatch(Format("expected a record, got {0}", value.TypeName()));
    const std::type_info& type = *object->type->type;
    *this = {object->type->copy(lua_detail::ObjectOf(value, type, {}).get()), type};
  } else {
    *this = value.IsNil() ? EventArgs() : EventArgs(value);
  }
}

}  // namespace vextor
