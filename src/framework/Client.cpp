#include "framework/Client.h"

#include "framework/Framework.h"

namespace vextor {

Client::Client() { AddFramework(*this); }

void Client::Step(Phase phase, Action step) {
  managers.push_back({phase, [step = std::move(step)] {
                        step();
                        return LiveManager{};
                      }});
}

}  // namespace vextor
