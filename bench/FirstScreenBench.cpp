#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "practice/PracticeWorld.h"

namespace vextor {
namespace {

/// From nothing to the painted update screen, without a graphics card. The aim is under half a second.
void StartToFirstScreen(benchmark::State& state) {
  for (auto _ : state) {
    std::optional<practice::PracticeWorld> world(std::in_place);
    world->StartClient().value();
    benchmark::DoNotOptimize(Display::Instance().Screen());
    state.PauseTiming();
    world.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(StartToFirstScreen)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
