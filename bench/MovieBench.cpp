// A movie of 720 lines at the device's pace, painted in every frame. `dropped` should be 0.
#include <benchmark/benchmark.h>

#include <thread>

#include "engine/Platform.h"
#include "engine/device/Display.h"
#include "engine/movie/Movie.h"
#include "engine/ui/Stage.h"
#include "practice/PracticeWorld.h"

namespace vextor {
namespace {

void PlayAMovieOfOneSecond(benchmark::State& state) {
  using Clock = std::chrono::steady_clock;
  // Declared before the platform that gets its paths, so it is destroyed after it.
  const ScratchFolder folder;
  const Platform platform({.folders = {folder / "", folder / "", folder / ""}});
  const auto movie = Movie::OfFile(practice::PracticeWorld::Folder() / "content/video/logo.usm");
  movie->ShowIn(Stage::Root().Put(Node::Create()).FullScreen());

  std::chrono::duration<double, std::milli> longest{};
  for (auto _ : state) {
    movie->Play();
    for (auto before = Clock::now(); movie->Playing();) {
      // Waits for a sixtieth of a second after the last frame began. If that frame took longer,
      // the time has passed and there is no wait.
      std::this_thread::sleep_until(before + std::chrono::microseconds(16'667));
      const auto now = Clock::now();
      // The exchange yields the old start and stores the new one, so the step is the real time
      // between frames, late ones included.
      Loop::Instance().Step(std::chrono::duration<double>(now - std::exchange(before, now)).count());
      Display::Instance().Screen();
      // Counted from waking, so the sleep is left out.
      longest = std::max<decltype(longest)>(longest, Clock::now() - now);
    }
  }
  state.counters["dropped"] = movie->DroppedFrames();
  state.counters["longestFrameMs"] = longest.count();
}
BENCHMARK(PlayAMovieOfOneSecond)->Iterations(3)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
