#include "engine/device/NativeServices.h"

#include "engine/LogSystem.h"
#include "engine/time/Loop.h"

namespace vextor {

Result<NativeValue> NativeServices::Call(const NativeTarget& target, std::string_view method, const NativeArgs& args) {
  if (!Instance().backend) return Logged(target, method, "this device has no native services");
  Result<NativeValue> answer = Instance().backend->Call(target, method, args);
  if (!answer) return Logged(target, method, answer.error().reason);
  return answer;
}

void NativeServices::Deliver(std::string name, std::string json) {
  Loop::Instance().Post([name = std::move(name), json = std::move(json)] { Instance().delivered.Emit(name, json); });
}

Failure NativeServices::Logged(const NativeTarget& target, std::string_view method, std::string_view reason) {
  const auto* className = std::get_if<std::string>(&target);
  const Failure failure = Fail("{0}.{1}: {2}", className ? *className : "object", method, reason);
  LogSystem::Warn("{0}", failure.reason);
  return failure;
}

}  // namespace vextor
