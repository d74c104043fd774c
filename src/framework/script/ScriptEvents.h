// The event bus as scripts use it. They hold no subscriptions, so these are kept for them until they unregister.
#pragma once

#include "engine/lua/LuaValue.h"
#include "framework/event/EventSystem.h"

namespace vextor {

class ScriptEvents {
 public:
  /// `handler` is a function that takes the event's record, or a table {method = f, target = t}, which stands for
  /// f(t, record). Without a target, it has the one that the method was first registered with. Anything else is
  /// ignored.
  void RegisterEvent(EventId id, const LuaValue& handler);

  /// Ends one registration of that handler under that id.
  void UnRegisterEvent(EventId id, const LuaValue& handler);

  void RegisterClockEvent(EventId id, const LuaFunction& handler, double interval, EventSystem::Fires fires);
  void RegisterDateEvent(EventId id, const LuaFunction& handler, EventSystem::Date date);
  void UnRegisterClockEvent(EventId id, const LuaFunction& handler);

 private:
  struct Registration {
    int32_t id;
    LuaFunction method;
    LuaTable target;
    Subscription subscription;
  };

  static void EndOne(std::vector<Registration>& list, EventId id, const LuaFunction& method, const LuaTable& target);

  std::vector<Registration> handlers_, clocks_;
};

}  // namespace vextor
