// Component classes in the hands of scripts.
#pragma once

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {

/// Scripts reach a component class through its node: `ui:Child("resBar"):AsResourceBar():Add(itemId)`.
template <class T>
LuaClass<T> ExportWidget(Client& client) {
  client.Export<Node>().Function(Format("As{0}", typeName<T>), [](const Node& node) {
    return LendToLua(Scripts().state, node.As<T>(), node.Life().Token());
  });
  return client.Export<T>();
}

}  // namespace vextor
