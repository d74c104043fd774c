#include "game/sdk/ServiceAnswer.h"

#include <boost/json/value.hpp>

#include "engine/Json.h"

namespace vextor {

ServiceAnswer::ServiceAnswer(std::string_view json) {
  const auto parsed = ParseJson(json);
  if (!parsed || !parsed->is_object()) return;
  for (const auto& member : parsed->get_object()) {
    const JsonValue& value = member.value();
    if (!value.is_null()) members_[member.key()] = value.is_string() ? std::string(value.get_string()) : ToJson(value);
  }
}

std::string ServiceAnswer::operator[](std::string_view key) const {
  const auto member = members_.find(key);
  return member == members_.end() ? "" : member->second;
}

bool ServiceAnswer::FirstIsTrue(std::string_view json) {
  const auto parsed = ParseJson(json);
  if (!parsed) return false;
  if (const auto* list = parsed->if_array()) return !list->empty() && list->front() == true;
  const auto* object = parsed->if_object();
  return object && !object->empty() && object->begin()->value() == true;
}

}  // namespace vextor
