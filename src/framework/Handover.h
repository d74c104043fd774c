// What one life of the client leaves to the next.
#pragma once

#include <cstdint>
#include <memory>

#include "engine/Single.h"

namespace vextor {

/// It exists only while the GameEngine restarts: a manager that ends puts in, and its successor takes out.
struct Handover : Single<Handover> {
  Handover() {}

  std::shared_ptr<void> bridge;  ///< the publisher's service is set up once in a process
  int64_t busLead = 0;           ///< by how many milliseconds a script has moved the bus's clock
};

}  // namespace vextor
