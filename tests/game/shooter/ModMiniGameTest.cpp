/*
 * Plays the shooter mini game in a simulated client that starts in the main city and returns
 * there. One test leaves while the game is loading and checks that a message held back meanwhile
 * is delivered afterwards. The other plays twenty games in a row and compares the heap after an
 * early game with the heap after the last.
 */
#include "engine/Random.h"
#include "game/boardgame/BoardGameMessages.h"
#include "game/shooter/scene/ModMiniGame.h"
#include "tests/support/GameTest.h"
#include "tests/support/Heap.h"

namespace vextor {
namespace {

class ShooterMode : public GameTest {
 protected:
  static void AskForIt() { PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MiniGame}); }
};

TEST_F(ShooterMode, LeftWhileLoadingItLetsTheMessagesThroughAgain) {
  EnterCity();
  AskForIt();
  ASSERT_TRUE(Reach(ModType::MiniGame));
  bool heard = false;
  const Subscription hearing = RegisterEvent(MessageDefine::OnGetMonopolyBox, [&] { heard = true; });
  server.Push(GameMessage_GCGetMonopolyBoxRewardRET{});
  Advance(0.2);
  EXPECT_FALSE(heard);

  ModMiniGame::Quit();
  ASSERT_TRUE(Reach(ModType::MainCity));
  Advance(0.2);
  EXPECT_TRUE(heard);
}

TEST_F(ShooterMode, TwentyGamesLeaveNothingBehind) {
  const auto playOnceMore = [this] {
    AskForIt();
    EXPECT_TRUE(AdvanceUntil([] { return GetCurMiniGameMod() && GetCurMiniGameMod()->Game(); }));
    // Seeding anew before each game gives them the same random sequence, so their heap figures can
    // be compared.
    Random::Seed(1);
    for (int frame = 0; frame < 1000 && !Find("MiniGameEnd", "OKButton1"); ++frame) Loop::Instance().Step(0.1);
    Tap("MiniGameEnd", "OKButton1");
    EXPECT_TRUE(Reach(ModType::MainCity));
    Advance(2);
    server.received.clear();  // these diaries are no part of the client
    log.lines.clear();
    return BytesOnTheHeap();
  };
  EnterCity();

  size_t settled = 0, last = 0;
  // Only the third game's figure is kept, so memory first claimed in the earlier games does not
  // count as growth.
  for (int game = 0; game < 3; ++game) settled = playOnceMore();
  for (int game = 3; game < 20; ++game) last = playOnceMore();

  constexpr size_t leeway = 32 * 1024;
  EXPECT_LT(last, settled + leeway);
  EXPECT_THAT(log.complaints, testing::IsEmpty());
}

}  // namespace
}  // namespace vextor
