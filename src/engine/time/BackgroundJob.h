// Slow work beside the main thread, for a routine to wait for.
//
//   const BackgroundJob copy([from, to] { return CopyFile(from, to); });
//   co_await copy.Finished();
//   if (!copy.Outcome()) ...
#pragma once

#include <optional>

#include "engine/LogSystem.h"
#include "engine/Result.h"
#include "engine/time/Routine.h"

namespace vextor {

template <class T>
class BackgroundJob {
 public:
  /// `work` runs to its end even if the job is dropped, so it must own all that it uses.
  explicit BackgroundJob(std::invocable auto work) {
    Loop::Instance().InBackground([work = std::move(work), outcome = outcome_]() -> Action {
      return [outcome, value = Try(work)] { *outcome = value; };
    });
  }

  Wait Finished() const {
    return Until([outcome = outcome_] { return outcome->has_value(); });
  }

  /// Once it has finished.
  const T& Outcome() const { return **outcome_; }

 private:
  /// Work that throws has failed, or has brought nothing: whoever waits for it goes on.
  static T Try(const auto& work) {
    try {
      return work();
    } catch (const std::exception& error) {
      LogSystem::Error("background work has failed: {0}", error.what());
      if constexpr (std::convertible_to<Failure, T>) {
        return Fail("{0}", error.what());
      } else {
        return T();
      }
    }
  }

  std::shared_ptr<std::optional<T>> outcome_ = std::make_shared<std::optional<T>>();
};

template <class Work>
BackgroundJob(Work) -> BackgroundJob<std::invoke_result_t<Work>>;

}  // namespace vextor
