// What one life of the client leaves to the next.
#pragma once

#include <memory>

#include "engine/Single.h"

namespace vextor {

/// It exists only while the GameEngine restarts: a manager that ends puts in, and its successor takes out.
struct Handover : Single<Handover> {
  Handover() {}

  std::shared_ptr<void> bridge;  ///< the publisher's service is set up once in a process
};

}  // namespace vextor
