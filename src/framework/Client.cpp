#include "framework/Client.h"

#include "engine/lua/LuaClass.h"
#include "framework/Framework.h"

namespace vextor {

Client::Client() : exports(std::make_shared<LuaExports>()) { AddFramework(*this); }

LuaClass<void> Client::Export(std::string_view name) { return exports->Export(name); }

void Client::Step(Phase phase, Action step) {
  managers.push_back({phase, [step = std::move(step)] {
                        step();
                        return LiveManager{};
                      }});
}

}  // namespace vextor
