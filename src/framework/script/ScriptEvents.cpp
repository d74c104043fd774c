/*
 * Keeps the subscriptions of scripts and converts event records between C++ and Lua. Registering
 * wraps the Lua function in a C++ callback and stores it beside the subscription; unregistering
 * searches for that entry by id, method and target and erases it. ToScript and FromScript are the
 * two directions of the conversion. A protocol message becomes a table that secretly carries the
 * original, so passing the table on restores the same message.
 */
#include "framework/script/ScriptEvents.h"

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "framework/script/MessageRecords.h"
#include "framework/script/ScriptMessages.h"

namespace vextor {
namespace {

// Accepts both forms of handler, a bare function or a table with `method`; the result is empty if
// neither is there.
LuaFunction MethodOf(const LuaValue& handler) {
  return handler.Function() ? handler.Function() : handler.Table().GetFunction("method");
}

/// The message behind a table, so that a script can pass it on to the client's own receivers.
class CarriedMessage {
 public:
  explicit CarriedMessage(EventArgs message) : message_(std::move(message)) {}
  const EventArgs& Message() const { return message_; }

 private:
  EventArgs message_;
};

constexpr const char* carriedKey = "(message)";

/// Scripts also know a message as the field of a record that holds it: `args.msg.result` is `args.result`.
/// These names stand behind the table, so whoever walks or sends it meets the message's own fields only.
void AddHolderNames(LuaEnv& env, const LuaTable& fields, const EventArgs& message) {
  // `args.msg` is not among the table's own fields, so Lua asks `__index`, finds `msg` in the
  // holder and gets the same table back.
  const LuaTable holder = env.NewTable(), behind = env.NewTable();
  holder.Set("msg", fields);
  holder.Set("arg", fields);                          // as UpdateSummonBar calls it
  // The value is taken now; a later assignment to `summonerinfo` does not change `sumInfo`.
  holder.Set("sumInfo", fields.Get("summonerinfo"));  // as OnGateServerLoginAck calls the player
  holder.Set(carriedKey, std::make_shared<CarriedMessage>(message));
  behind.Set("__index", holder);
  env.GetFunction("setmetatable")(fields, behind);
}

}  // namespace

void ScriptEvents::RegisterEvent(EventId id, const LuaValue& handler) {
  const LuaFunction method = MethodOf(handler);
  if (!method) return LogSystem::Error("RegisterEvent: there is no handler for {0}", id.Name());
  LuaTable target = handler.Table().GetTable("target");
  // The search ignores the event id: if f was registered with target t for one event, a table
  // {method = f} for another event gets t as well.
  const auto first = std::ranges::find(handlers_, method, &Registration::method);
  if (!target && first != handlers_.end()) target = first->target;

  // Everything is captured by value, since the callback outlives this call. A bare function
  // receives the record alone, whatever target was found for it.
  const auto call = [method, target, bare = bool(handler.Function())](const EventArgs& args) {
    if (bare) {
      method(args);
    } else {
      method(target, args);
    }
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
  // A one-time entry is ended before its handler runs, so the handler may register itself again.
  // Erasing the entry can destroy this very callback with its captures, hence the local copy
  // `call`, the only thing used afterwards.
  const auto fire = [=, this] {
    const LuaFunction call = handler;
    if (fires == EventSystem::Fires::Once) EndOne(clocks_, id, handler, tag);
    call();
  };
  clocks_.push_back({id.number, handler, tag, EventSystem::Instance().RegisterClockEvent(id, fire, interval, fires)});
}

void ScriptEvents::RegisterDateEvent(EventId id, const LuaFunction& handler, EventSystem::Date date) {
  // A date that has been reached or passed registers nothing. With the date at 100 and the
  // server's time at 40, the clock gets an interval of 60.
  const double due = EventSystem::GetUTCTime(date) - EventSystem::GetServerTime();
  if (due > 0) RegisterClockEvent(id, handler, due, EventSystem::Fires::Once);
}

void ScriptEvents::UnRegisterClockEvent(EventId id, const LuaFunction& handler) { EndOne(clocks_, id, handler, {}); }

void ScriptEvents::EndOne(std::vector<Registration>& list, EventId id, const LuaFunction& method,
                          const LuaTable& target) {
  // An empty target matches any entry with that id and method. Only the first match goes, so a
  // handler registered twice needs two calls.
  const auto found = std::ranges::find_if(list, [&](const Registration& entry) {
    return entry.id == id.number && entry.method == method && (!target || entry.target == target);
  });
  if (found != list.end()) list.erase(found);
}

// A value that came from a script goes back as it was, an exported type becomes an object that
// shares the record, and what remains is tried as a protocol message. A type unknown to the
// catalogue gives nil.
LuaValue EventArgs::ToScript(LuaEnv& env) const {
  if (const auto* value = As<LuaValue>()) return *value;
  if (auto type = env.ClassOf(type_)) {
    return LuaObject{std::move(type), lua_detail::Owning(std::const_pointer_cast<void>(record_))};
  }
  const LuaValue message = MessageToTable(env, *this);
  if (const LuaTable fields = message.Table()) AddHolderNames(env, fields, *this);
  return message;
}

// The order of the tests matters: message records and exported objects are recognised before
// carried messages, and any other value is wrapped as it is, for ToScript to unwrap. A table that
// carries a message yields the original, without changes that the script made to its fields. Nil
// gives empty arguments.
void EventArgs::FromScript(const LuaValue& value) {
  if (const auto message = MessageInRecord(value)) {
    *this = *message;
  } else if (const auto* object = std::get_if<LuaObject>(&value.Get())) {
    // The event takes a copy of the object, so a type that cannot be copied is refused.
    if (!object->type->copy) throw lua_detail::Mismatch(Format("expected a record, got {0}", value.TypeName()));
    const std::type_info& type = *object->type->type;
    *this = {object->type->copy(lua_detail::ObjectOf(value, type, {}).get()), type};
  } else if (const auto carried = value.Table().Get(carriedKey).Or(std::shared_ptr<CarriedMessage>())) {
    *this = carried->Message();
  } else {
    *this = value.IsNil() ? EventArgs() : EventArgs(value);
  }
}

}  // namespace vextor
