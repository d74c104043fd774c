// Scripts know a message that travels with an event as a record of its own with one field, `msg`:
//
//   EventSystem.Instance:PostEvent(MessageDefine.OnHeroLock, LockHeroRET{guid = 5})
//
// A subject's exports name them.
#pragma once

#include <initializer_list>
#include <string_view>

#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class Client;

struct MessageRecordName {
  std::string_view name;
  GameMessageDefine message{};  ///< 0 for whichever it is given
};

void NameMessageRecords(Client& client, std::initializer_list<MessageRecordName> names);

}  // namespace vextor
