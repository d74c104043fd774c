// The city while 10,000 lines arrive at 100 a second, each from another player. A frame should stay under 8 ms, and
// the second half of the lines should need no more memory than the first has left.
#include <benchmark/benchmark.h>

#include "bench/ProcessMemory.h"
#include "engine/device/Display.h"
#include "game/chat/ChatMessages.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"

namespace vextor {
namespace {

constexpr int floodLines = 10'000, floodLinesPerSecond = 100;
constexpr int floodFrames = floodLines / floodLinesPerSecond / Loop::simulatedFrame;

void CityFrameInAChatFlood(benchmark::State& state) {
  practice::PracticeWorld world;
  world.StartClient().value();
  practice::Visitor().GoToCity().value();
  Loop::Instance().Advance(6);  // the gate opens

  int frame = 0, sent = 0;
  double bytesAtHalf = 0;
  for (auto _ : state) {
    for (++frame; sent < frame * int64_t{floodLines} / floodFrames; ++sent) {
      world.Server().Push(
          GameMessage_GCChatRET{.chattype = ChatType_world,
                                .content = Format("第{0}盏灯也点上了[:cool]", sent),
                                .playerinfo = chatplayerinfo{.guid = 100'000 + sent, .name = Format("行人{0}", sent)}});
    }
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
    if (frame == floodFrames / 2) bytesAtHalf = StatusBytes("VmRSS:");
  }
  state.counters["grownInSecondHalf"] = StatusBytes("VmRSS:") - bytesAtHalf;
}
BENCHMARK(CityFrameInAChatFlood)->Iterations(floodFrames)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
