// The protocol's messages as tables of scripts. Both ways lead through the wire format and the types' own account of
// their fields, so no message needs code of its own.
#pragma once

#include "engine/lua/LuaValue.h"
#include "framework/event/EventArgs.h"

namespace vextor {

struct ProtocolType;

/// Absent numbers, texts and lists read as 0 or empty, as in C++; an absent record is nil. Nil if `message` is none
/// of the protocol's records.
LuaValue MessageToTable(LuaEnv& env, const EventArgs& message);

/// Scripts name a message by its id or by its name, "GameMessage_CGReadMail". Throws a LuaError if there is none.
const ProtocolType& TypeNamed(const LuaValue& message);

/// Fails, naming the field, for a value of the wrong kind and for a name that the type does not have.
Result<EventArgs> MessageFromTable(const ProtocolType& type, const LuaTable& fields);

/// The same within a call of a script, whose error the failure is.
EventArgs MessageOfScript(const ProtocolType& type, const LuaTable& fields);

}  // namespace vextor
