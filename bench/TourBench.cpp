// What the client holds after it has been everywhere. Run it alone: the process keeps memory from other benchmarks.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "bench/ProcessMemory.h"
#include "practice/Play.h"

namespace vextor {
namespace {

/// The aim is under 250 MB after the first tour, and no more after the second. The tour's pictures see to it that every
/// page is painted.
void TwoTours(benchmark::State& state) {
  for (auto _ : state) {
    const ScratchFolder scratch;
    practice::Play play({}, scratch / "shots");
    play.Perform("require 'steps.login'('veteran')").value();
    for (const std::string tour : {"first", "second"}) {
      play.Perform("require 'steps.tour'()").value();
      const auto heap = mallinfo2();
      state.counters[tour + "ResidentMB"] = StatusBytes("VmRSS:") / 1e6;
      state.counters[tour + "HeapMB"] = static_cast<double>(heap.uordblks + heap.hblkhd) / 1e6;
    }
    play.End().value();
  }
}
BENCHMARK(TwoTours)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
}  // namespace vextor
