// The shooter, without a graphics card.
#include <benchmark/benchmark.h>

#include <chrono>

#include "engine/Random.h"
#include "engine/device/Display.h"
#include "game/shooter/scene/ModMiniGame.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

/// Busier than the practice waves ever get: both bosses at their skills, and twelve others of all kinds who are
/// replaced as they fall. Should stay under 8 ms at 720 lines.
void ShooterBusiestFrame(benchmark::State& state) {
  practice::PracticeWorld world;
  world.StartClient().value();
  practice::Visitor().GoToCity().value();
  Display::Instance().SetResolution({1280, 720});
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MiniGame});
  if (!Loop::Instance().AdvanceUntil([] { return GetCurMiniGameMod() && GetCurMiniGameMod()->Game(); })) std::abort();

  MiniGame& game = *GetCurMiniGameMod()->Game();
  const auto send = [&](int id, float x, int lane) {
    const Vec3 start{x, game.view.CurrentLanes().EnemyLaunchPos(lane).y, 0};
    game.enemyList.emplace_back(game, *game.tables.GetMiniEnemyData(id), 0, start, lane);
  };
  Random::Seed(1);
  send(201, 1400, 2);
  send(202, 1400, 1);
  int sent = 0;
  const auto showFrame = [&] {
    for (; game.enemyList.size() < 14; ++sent) send(101 + sent % 4, Random::Range(600.f, 1300.f), sent % Lanes::count);
    game.mainAvatar.DecHp(game.mainAvatar.Hp() - 100);
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  };
  for (int frame = 0; frame < 200; ++frame) showFrame();  // each picture is rasterised when it is first seen

  std::vector<double> milliseconds;
  for (auto _ : state) {
    const auto start = std::chrono::steady_clock::now();
    showFrame();
    milliseconds.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
  }
  std::ranges::sort(milliseconds);
  state.counters["slowestTwentiethMs"] = milliseconds[milliseconds.size() * 19 / 20];
}
BENCHMARK(ShooterBusiestFrame)->Iterations(480)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
