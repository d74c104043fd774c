// A painted frame of the city, without a graphics card. At its 50 frames a second, each may take 20 ms.
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "framework/windows/UIManager.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

/// On a screen of as many lines as the benchmark's argument says.
struct PaintedCity {
  explicit PaintedCity(const benchmark::State& state) {
    world.StartClient().value();
    practice::Visitor().GoToCity().value();
    const auto lines = static_cast<float>(state.range());
    Display::Instance().SetResolution({lines * 16 / 9, lines});
    for (const float share : {0.f, 1.f, 0.5f}) ScrollTo(share);  // each picture is rasterised when it is first seen
  }

  static void ShowFrame() {
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  }

  static void ScrollTo(float share) {
    Windows().GetCurPageWindow()->ui["MainView"].Scroll({share, 0});
    ShowFrame();
  }

  practice::PracticeWorld world;
};

/// Lanterns swing and motes rise.
void CityIdleFrame(benchmark::State& state) {
  const PaintedCity city(state);
  for (auto _ : state) city.ShowFrame();
}
BENCHMARK(CityIdleFrame)->Arg(720)->Arg(1080)->Unit(benchmark::kMillisecond);

void CityScrollingFrame(benchmark::State& state) {
  const PaintedCity city(state);
  for (int frame = 0; [[maybe_unused]] auto _ : state) city.ScrollTo(0.5f + std::sin(++frame / 20.f) / 2);
}
BENCHMARK(CityScrollingFrame)->Arg(720)->Arg(1080)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
