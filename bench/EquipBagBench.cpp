// A bag of 2,000 pieces at 720 lines. It should open in under 50 ms; sorting it, or choosing all of it and summing the
// price, should take under a frame (16 ms).
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/ui/EquipSellBag.h"
#include "game/player/ServerDataManager.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

struct FullEquipBag {
  FullEquipBag() {
    world.StartClient().value();
    practice::Visitor().GoToCity().value();
    Windows().ClearAllUI();
    for (int n = 0; n < 2000; ++n) {
      const int card = 50'000'101 + n % 2 * 100 + n / 2 % 6;
      Mirror<ServerBagData>().UpdateEquip(
          {.id = card, .guid = n + 1, .star = 1 + n % 2, .level = n % 7, .quality = 1 + n / 7 % 4});
    }
    Open().ui.Dispose();  // each picture is rasterised when it is first seen
  }

  static EquipSellBag& Open() {
    EquipSellBag& bag = Widget::Create<EquipSellBag>();
    Stage::Root().Put(bag.ui);
    bag.Refresh();
    ShowFrame();
    return bag;
  }

  static void ShowFrame() {
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  }

  practice::PracticeWorld world;
};

void EquipBagOpen(benchmark::State& state) {
  const FullEquipBag full;
  for (auto _ : state) full.Open().ui.Dispose();
}
BENCHMARK(EquipBagOpen)->Unit(benchmark::kMillisecond);

void EquipBagSort(benchmark::State& state) {
  const FullEquipBag full;
  EquipSellBag& bag = full.Open();
  for (int turn = 0; [[maybe_unused]] auto _ : state) {
    bag.OrderEquip(++turn % 2 ? ServerEquipData::SuitCompareAsc : ServerEquipData::QualityCompareDes);
    full.ShowFrame();
  }
}
BENCHMARK(EquipBagSort)->Unit(benchmark::kMillisecond);

void EquipBagChooseAll(benchmark::State& state) {
  const FullEquipBag full;
  EquipChoice choice;
  choice.List(EquipSlot::all);
  for (auto _ : state) {
    choice.Clear();
    for (const EquipPtr& piece : choice.Entries()) choice.Toggle(piece);
    benchmark::DoNotOptimize(SellPriceOf(choice.Chosen()));
  }
}
BENCHMARK(EquipBagChooseAll)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
