// A list of 1,000 hero heads at 720 lines. It should open within a frame (16 ms) and scroll in under 8 ms a frame.
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/unit/ui/HeroHead.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

struct ThousandHeads {
  ThousandHeads() {
    world.StartClient().value();
    practice::Visitor().GoToCity().value();
    Windows().ClearAllUI();
    for (int n = 0; n < 1000; ++n) {
      // The remainders mix the heads: n = 7 gives config_id 20020, guid 8, level 8 and three
      // stars. Only the guid differs in every hero.
      heroes.push_back(std::make_shared<NormalHero>(
          HeroInfo{.config_id = 20010 + n % 6 * 10, .guid = n + 1, .level = 1 + n % 20, .star_level = 1 + n % 5}));
    }
    Open().Dispose();  // each picture is rasterised when it is first seen
  }

  Node Open() const {
    const Node list = Stage::Root().Put(Node::Create()).Position({48, 112}).Size({1184, 576}).Columns(12).Gap({8, 8});
    // The callback reads the heroes through `this`, so this object must stay in place while the
    // list can still fill rows. In 12 columns, 1,000 heads make 84 lines, the last with 4 heads.
    list.VirtualRows(
        heroes.size(), [this](int index, Node row) { row.As<HeroHead>().Init(heroes[index]).HoldForTip(); },
        [](int) { return std::string(HeroHead::item); });
    // The frame belongs to opening, so HeroHeadsOpen times the painting as well as the building.
    ShowFrame();
    return list;
  }

  static void ShowFrame() {
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  }

  practice::PracticeWorld world;
  std::vector<std::shared_ptr<NormalHero>> heroes;
};

void HeroHeadsOpen(benchmark::State& state) {
  const ThousandHeads heads;
  for (auto _ : state) heads.Open().Dispose();
}
BENCHMARK(HeroHeadsOpen)->Unit(benchmark::kMillisecond);

void HeroHeadsScrollingFrame(benchmark::State& state) {
  const ThousandHeads heads;
  const Node list = heads.Open();
  for (int frame = 0; [[maybe_unused]] auto _ : state) {
    // The share swings between 0 and 1: frame 157 is close to the end, frame 471 close to the
    // start, and a full swing takes about 628 frames.
    list.Scroll({0, 0.5f + std::sin(++frame / 100.f) / 2});
    heads.ShowFrame();
  }
}
BENCHMARK(HeroHeadsScrollingFrame)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
