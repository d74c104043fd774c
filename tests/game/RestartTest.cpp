#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using Restart = GameTest;

TEST_F(Restart, LeavesNoHandlerBehind) {
  Start();
  Advance(1);
  GameEngine::Instance().Restart();
  Advance(1);
  EXPECT_THAT(log.complaints, testing::Not(testing::Contains(testing::HasSubstr("do not unregister"))));
}

}  // namespace
}  // namespace vextor
