// The components that object templates may name.
#pragma once

#include <map>

#include "engine/Json.h"
#include "engine/Single.h"
#include "engine/scene/SceneObject.h"

namespace vextor {

class ComponentKinds : public Single<ComponentKinds> {
 public:
  ComponentKinds() = default;

  /// A template's "fields" are read into a Setup, and the object gets a Component(object, setup).
  template <class Component, class Setup>
  void Add(std::string name) {
    makers_[std::move(name)] = [](SceneObject& object, const JsonValue& fields) -> Result<> {
      Setup setup{};
      const JsonFaults faults = ReadJsonValue(fields, setup, UnknownMembers::Report);
      if (!faults.empty()) return Fail("{0}", faults.front().Text());
      object.Add<Component>(setup);
      return {};
    };
  }

  Result<> Attach(SceneObject& object, std::string_view kind, const JsonValue& fields) const {
    const auto maker = makers_.find(kind);
    return maker == makers_.end() ? Fail("there is no such kind") : maker->second(object, fields);
  }

 private:
  std::map<std::string, Result<> (*)(SceneObject&, const JsonValue&), std::less<>> makers_;
};

}  // namespace vextor
