#include "practice/Visitor.h"
#include "tests/support/GameTest.h"
#include "tests/support/Heap.h"

namespace vextor {
namespace {

using Restart = GameTest;

TEST_F(Restart, AHundredTimesFromTheCityLeavesNothingBehind) {
  if (!CountsTheHeapExactly()) GTEST_SKIP() << "only the check build counts so closely";

  const auto liveOnceMore = [this] {
    GameEngine::Instance().Restart();
    Frame();
    practice::Visitor().GoToCity().value();
    server.received.clear();  // the server's diary is no part of the client
    return BytesOnTheHeap();
  };
  EnterCity();

  size_t settled = 0, last = 0;
  for (int life = 0; life < 5; ++life) settled = liveOnceMore();
  for (int life = 5; life < 100; ++life) last = liveOnceMore();

  constexpr size_t leeway = 8 * 1024;  // less than a hundred bytes a restart
  EXPECT_LT(last, settled + leeway);
  EXPECT_THAT(log.complaints, testing::IsEmpty());
}

}  // namespace
}  // namespace vextor
