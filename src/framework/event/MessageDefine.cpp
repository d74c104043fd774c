#include "framework/event/MessageDefine.h"

#include "engine/Reflect.h"

namespace vextor {

std::string EventId::Name() const {
  constexpr auto first = static_cast<int32_t>(MessageDefine::Start);
  if (number < first || number >= eventCount) return std::to_string(number);
  return std::string(enumNames<MessageDefine::Start, MessageDefine{eventCount - 1}>[number - first]);
}

}  // namespace vextor
