// A battle of twelve fighters, without a graphics card.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include <chrono>

#include "bench/ProcessMemory.h"
#include "engine/device/Display.h"
#include "game/battle/BattleManager.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/BattleHost.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

struct Battlefield {
  explicit Battlefield(float lines) {
    world.StartClient().value();
    practice::Visitor().GoToCity().value();
    Display::Instance().SetResolution({lines * 16 / 9, lines});
  }

  /// Up to the first round, in which the player is to choose.
  static void Enter() {
    BattleManager::Instance().EnterTestBattle();
    if (!Loop::Instance().AdvanceUntil([] { return CurrentRound() != nullptr; })) std::abort();
  }

  /// The crane's rain of swords, again and again: the camera zooms and shakes, the background is tinted, and three
  /// times a second everybody on the right is hit.
  static void ShowFrame(int frame) {
    constexpr int swordRain = 2001201, framesOfSkill = 126, framesOfHit = 21;
    const std::vector<int> targets{11, 12, 13, 14, 15, 16};
    if (frame % framesOfSkill == 0) {
      FighterAt(3)->actEvent.emplace();
      FighterAt(3)->StartSkill(swordRain, targets, 0, false);
    }
    for (const int pos : frame % framesOfHit == 0 ? targets : std::vector<int>()) {
      FighterAt(pos)->Attacked({.hitEffectName = "Hit_Slash"}, {.sourcePos = 3}, Strike::Real);
      FighterAt(pos)->SetHp(1000);
      FighterAt(pos)->OnDamage({.damage = 100 + frame % 900, .isCri = pos % 3 == 0});
    }
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  }

  practice::PracticeWorld world;
};

/// Should stay under 8 ms at 720 lines and under 16 ms at 1080, in under 200 MB.
void BattleBusiestFrame(benchmark::State& state) {
  malloc_trim(0);  // of the benchmarks before
  const Battlefield field(state.range());
  field.Enter();
  Loop::Instance().Advance(4);
  for (Avatar* fighter : BattleRoom::Find<BattleHost>()->GetAllAvatar()) {
    for (const int buff : {1, 2, 3})
      fighter->OnAddBuff({.buffId = buff, .buffNum = 2, .life = 2, .buffGuid = 900 + buff});
  }
  int frame = 0;
  while (frame < 126) field.ShowFrame(frame++);  // each picture is rasterised when it is first seen

  std::vector<double> milliseconds;
  for (auto _ : state) {
    const auto start = std::chrono::steady_clock::now();
    field.ShowFrame(frame++);
    milliseconds.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
  }
  std::ranges::sort(milliseconds);
  state.counters["slowestTwentiethMs"] = milliseconds[milliseconds.size() * 19 / 20];
  state.counters["residentMB"] = StatusBytes("VmRSS:") / 1e6;
}
BENCHMARK(BattleBusiestFrame)->Arg(720)->Arg(1080)->Iterations(504)->Unit(benchmark::kMillisecond);

/// All the work from the start record to the first picture of the first round; the loading screen's own pauses take no
/// time here. Should stay under 300 ms.
void BattleToFirstRound(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    std::optional<Battlefield> field(720);
    state.ResumeTiming();
    field->Enter();
    Display::Instance().Screen();
    state.PauseTiming();
    field.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(BattleToFirstRound)->Iterations(5)->UseRealTime()->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
