// A process holds one client, so plays that shall run at the same time get a process each.
#pragma once

#include <functional>

#include "engine/Result.h"

namespace vextor::practice {

/// Runs the jobs from 0 to `count` - 1, as many at once as there are processors, and reports each as it ends. A job
/// that crashes has failed. The caller must have no other threads.
void RunSideBySide(size_t count, const std::function<Result<>(size_t)>& job,
                   const std::function<void(size_t, const Result<>&)>& report);

}  // namespace vextor::practice
