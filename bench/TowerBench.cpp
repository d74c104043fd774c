// The page of a tower with 1,000 floors, from the tap to its first picture with floors. It should take under 50 ms.
#include <benchmark/benchmark.h>

#include "engine/device/Display.h"
#include "framework/tables/LoadedTable.h"
#include "framework/windows/UIManager.h"
#include "game/tower/TowerTables.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

std::string ThousandFloors() {
  std::string rows;
  for (int floor = 1; floor <= 1000; ++floor) {
    rows += "{" +
            Format(R"("id": {0}, "storey": {0}, "viplevel": {1}, "levelrewardid": 60029001, "battlegroup_easy": 30001)",
                   floor, floor % 10 == 0 ? 1 : 0) +
            "},";
  }
  return R"({"InfiniteTowerLevelList": [)" + rows + "]}";
}

void TowerOpen(benchmark::State& state) {
  practice::PracticeWorld world;
  world.StartClient().value();
  practice::Visitor().GoToCity().value();
  const LoadedTable<InfiniteTowerDataSet> tower(ThousandFloors());
  for (auto _ : state) {
    const Node page = Windows().GoToPage(WindowPage::InfiniteTowerWindow)->ui;
    while (page.PageName("ready") != "ready") Loop::Instance().Step(Loop::simulatedFrame);
    benchmark::DoNotOptimize(&Display::Instance().Screen());
    state.PauseTiming();
    Windows().OpenBackWindowPage();
    Windows().FreeRecycle();
    Loop::Instance().Step(Loop::simulatedFrame);
    state.ResumeTiming();
  }
}
BENCHMARK(TowerOpen)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
