#include "practice/SideBySide.h"

#include <sys/wait.h>
#include <unistd.h>

#include <map>
#include <thread>

#include "engine/files/Files.h"

namespace vextor::practice {

void RunSideBySide(size_t count, const std::function<Result<>(size_t)>& job,
                   const std::function<void(size_t, const Result<>&)>& report) {
  const ScratchFolder reasons;
  std::map<pid_t, size_t> running;

  const auto start = [&](size_t i) {
    std::fflush(nullptr);  // or the child would write it again
    const pid_t child = fork();
    if (child < 0) return report(i, Fail("no process could be started"));
    if (child > 0) {
      running[child] = i;
      return;
    }
    const Result<> done = job(i);
    if (!done) (void)WriteFile(reasons / std::to_string(i), done.error().reason);
    std::fflush(nullptr);
    std::_Exit(done ? EXIT_SUCCESS : EXIT_FAILURE);
  };
  const auto awaitOne = [&] {
    int status = 0;
    const auto ended = running.extract(wait(&status));
    if (!ended) return;
    const auto reason = ReadFile(reasons / std::to_string(ended.mapped()));
    report(ended.mapped(), status == 0 ? Result<>() : Fail("{0}", reason ? *reason : "it crashed"));
  };

  for (size_t next = 0; next < count || !running.empty();) {
    const bool room = running.size() < std::max(1u, std::thread::hardware_concurrency());
    if (next < count && room) {
      start(next++);
    } else {
      awaitOne();
    }
  }
}

}  // namespace vextor::practice
