// From the tap to the finished picture of a page of 150 nodes. A frame at 60 frames a second lasts 16.7 ms.
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "framework/windows/UIManager.h"
#include "practice/PracticeWorld.h"

namespace vextor {
namespace {

class BarePage : public PageWindow {
  void OnInit() override { Content("PublicUI", "Page"); }
};

/// A backdrop and 37 of the game's buttons, each with a face, a title and a red dot.
class BusyPage : public PageWindow {
  void OnInit() override {
    Content("PublicUI", "Page");
    for (int i = 0; i < buttons; ++i) {
      const Vec2 place{static_cast<float>(16 + i % 6 * 208), static_cast<float>(104 + i / 6 * 88)};
      ui.Put(Node::Create("PublicUI", "GoldButton")).Position(place).Text(Format("英雄 {0}", i)).Click([] {});
    }
  }

  static constexpr int buttons = 37;
};

enum class From { Nothing, Pool };

void OpenPageOf150Nodes(benchmark::State& state, From from) {
  practice::PracticeWorld world;
  world.client.Mode(ModType::ResourceUpdate, Make<IMod>);
  world.client.Page(WindowPage::ShopWindow, Make<BusyPage>);
  world.client.Page(WindowPage::MainCityWindow, Make<BarePage>);
  world.StartClient().value();
  GameEngine::Instance().InitOther();
  Windows().BackMainCity();

  for (auto _ : state) {
    Windows().GoToPage(WindowPage::ShopWindow);
    Loop::Instance().Advance(Loop::simulatedFrame);
    benchmark::DoNotOptimize(&Display::Instance().Screen());

    state.PauseTiming();
    Windows().OpenBackWindowPage();
    if (from == From::Nothing) Windows().FreeRecycle();
    Loop::Instance().Advance(Loop::simulatedFrame);
    Display::Instance().Screen();
    state.ResumeTiming();
  }
}
BENCHMARK_CAPTURE(OpenPageOf150Nodes, New, From::Nothing)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenPageOf150Nodes, Pooled, From::Pool)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
