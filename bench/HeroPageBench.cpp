// The hero page of a player with 1,000 heroes. It should open in under 50 ms, and change its filter or its order within
// a frame (16 ms).
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

struct ThousandHeroes {
  ThousandHeroes() {
    world.StartClient().value();
    practice::Visitor().GoToCity().value();
    for (int n = 0; n < 1000; ++n) {
      Mirror<ServerHeroData>().UpdataNormalHero(
          {.config_id = 20010 + n % 6 * 10, .guid = n + 1, .level = 1 + n % 9, .star_level = 1 + n % 5});
    }
  }

  /// Up to its first picture. The page's own pause before that is idle, and left out.
  static Node Open() {
    const Node page = Windows().GoToPage(WindowPage::HeroDevelopWindow)->ui.Show();
    ShowFrame();
    return page;
  }

  static void ShowFrame() {
    Loop::Instance().Step(Loop::simulatedFrame);
    benchmark::DoNotOptimize(&Display::Instance().Screen());
  }

  practice::PracticeWorld world;
};

void HeroPageOpen(benchmark::State& state) {
  const ThousandHeroes heroes;
  for (auto _ : state) {
    heroes.Open();
    state.PauseTiming();
    Windows().OpenBackWindowPage();
    Windows().FreeRecycle();
    heroes.ShowFrame();
    state.ResumeTiming();
  }
}
BENCHMARK(HeroPageOpen)->Unit(benchmark::kMillisecond);

void HeroPageFilter(benchmark::State& state) {
  const ThousandHeroes heroes;
  const Node tabs = heroes.Open()["HeroBagCompone/ScreenBarComponentStarn8/ScreenBarClassList"];
  Loop::Instance().Advance(2);
  for (int tap = 0; [[maybe_unused]] auto _ : state) {
    tabs[++tap % tabs.Count()].Press();
    heroes.ShowFrame();
  }
}
BENCHMARK(HeroPageFilter)->Unit(benchmark::kMillisecond);

/// The bench and the bag each sort all heroes in their own way.
void HeroPageOrder(benchmark::State& state) {
  const ThousandHeroes heroes;
  const Node page = heroes.Open();
  Loop::Instance().Advance(2);
  for (int tap = 0; [[maybe_unused]] auto _ : state) {
    page[++tap % 2 ? "DevelopButton" : "FanhuiHeroMain"].Press();
    heroes.ShowFrame();
  }
}
BENCHMARK(HeroPageOrder)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
