// The way into the game, in simulated time: what is measured is the work, not what is waited for on purpose.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <ctime>
#include <fstream>

#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

/// A world in which every frame is painted, as it is in a window.
struct PaintedWorld {
  PaintedWorld() { world.StartClient().value(); }

  practice::PracticeWorld world;
  Subscription painting = Loop::Instance().On(FrameStep::End, [] { Display::Instance().Screen(); });
};

bool ReachLoginPage() {
  return Loop::Instance().AdvanceUntil([] { return Stage::Instance().FindWindow("LoginWindow"); });
}

double ResidentMegabytes() {
  size_t allPages = 0, residentPages = 0;
  std::ifstream("/proc/self/statm") >> allPages >> residentPages;
  return static_cast<double>(residentPages * getpagesize()) / 1e6;
}

/// The aim is under a second.
void StartToLoginPage(benchmark::State& state) {
  for (auto _ : state) {
    std::optional<PaintedWorld> world(std::in_place);
    if (!ReachLoginPage()) state.SkipWithError("no login page");
    state.PauseTiming();
    world.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(StartToLoginPage)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

/// From the login page to the city's first picture; the aim is under two seconds. The gate then takes its time on
/// purpose, so of it only the cost of a frame is told. Run alone, the city behind it should hold under 200 MB.
void LoginToCity(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    std::optional<PaintedWorld> world(std::in_place);
    practice::Visitor visitor;
    visitor.hurry = false;
    ReachLoginPage();
    state.ResumeTiming();
    visitor.GoUntil([] { return Stage::Instance().FindWindow("MainCityWindow"); }).value();
    state.PauseTiming();

    const std::clock_t workBefore = std::clock();
    const int64_t framesBefore = Time::Frame();
    visitor.GoToCity().value();
    const double work = 1000.0 * static_cast<double>(std::clock() - workBefore) / CLOCKS_PER_SEC;
    state.counters["msPerGateFrame"] = work / static_cast<double>(Time::Frame() - framesBefore);
    state.counters["residentMB"] = ResidentMegabytes();
    world.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(LoginToCity)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

}  // namespace
}  // namespace vextor
