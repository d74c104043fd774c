#include "framework/event/MessageDefine.h"

#include "engine/Reflect.h"
#include "framework/OwnNumbers.h"

namespace vextor {

std::string EventId::Name() const {
  constexpr auto first = static_cast<int32_t>(MessageDefine::Start);
  if (number < first || number >= eventCount) {
    const std::string_view own = OwnNumbers::NameOf(MessageDefine{number});
    return own.empty() ? std::to_string(number) : std::string(own);
  }
  return std::string(enumNames<MessageDefine::Start, MessageDefine{eventCount - 1}>[number - first]);
}

}  // namespace vextor
