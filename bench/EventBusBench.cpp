/*
 * Posts a thousand events and then updates the bus, a thousand times in each iteration, while one
 * handler adds up the values.
 */
#include <benchmark/benchmark.h>

#include "framework/event/EventSystem.h"

namespace vextor {
namespace {

void EventBusMillionPosts(benchmark::State& state) {
  EventSystem bus;
  int64_t sum = 0;
  const Subscription handler = RegisterEvent(MessageDefine::OnSpAdd, [&](const IntArg& arg) { sum += arg.intValue; });
  for (auto _ : state) {
    for (int pass = 0; pass < 1000; ++pass) {
      for (int post = 0; post < 1000; ++post) PostEvent(MessageDefine::OnSpAdd, IntArg{post});
      bus.Update();
    }
  }
  // Makes the sum count as used, so the additions cannot be optimised away.
  benchmark::DoNotOptimize(sum);
}
BENCHMARK(EventBusMillionPosts)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace vextor
