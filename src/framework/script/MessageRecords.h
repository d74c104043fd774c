// Scripts know a message that travels with an event as a record of its own with one field, `msg`:
//
//   EventSystem.Instance:PostEvent(MessageDefine.OnHeroLock, LockHeroRET{opttype = 1})
//
// A subject's exports name them.
#pragma once

#include <initializer_list>
#include <optional>
#include <string_view>

#include "framework/event/EventArgs.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class Client;

struct MessageRecordName {
  std::string_view name;
  GameMessageDefine message{};  ///< 0 for whichever it is given
};

void NameMessageRecords(Client& client, std::initializer_list<MessageRecordName> names);

/// What a script has filled into such a record; none for any other value. Throws a LuaError for a wrong field.
std::optional<EventArgs> MessageInRecord(const LuaValue& value);

}  // namespace vextor
