#include "framework/windows/UIManager.h"
#include "game/comment/ui/DanmuManager.h"
#include "game/comment/ui/DanmuWindow.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

class BulletComments : public GameTest {
 protected:
  BulletComments() {
    EnterCity();
    Advance(1);
  }
};

TEST_F(BulletComments, KeepPaceWithTheMovieAndToTheirRails) {
  auto* screen = dynamic_cast<DanmuWindow*>(Windows().OpenEnforceWindow(EnforceWindowPage::DanmuWindow));
  const auto flying = [](int place) { return Find("DanmuWindow", Format("danmuShowWindow/text{0}", place)); };
  screen->ShowDanmu({.type = DanmuType::Movie, .time = 1000},
                    {{.C = "second", .T = 11'001}, {.C = "past", .T = 999}, {.C = "first", .T = 11'000}});
  Advance(9.9);
  EXPECT_FALSE(flying(0));
  Advance(0.2);
  EXPECT_EQ(flying(0).Text(), "first");
  EXPECT_GT(flying(1).Position().y, flying(0).Position().y);

  screen->isPlaying = false;
  Advance(20);
  EXPECT_TRUE(flying(0).Shown());

  // A new show sets the clock back, and what flies still ends in its time.
  screen->isPlaying = true;
  screen->ShowDanmu({DanmuType::Dialog}, {});
  Advance(8);
  EXPECT_FALSE(flying(0).Shown());
}

TEST_F(BulletComments, ACrowdLeavesRoomForThePicture) {
  auto* screen = dynamic_cast<DanmuWindow*>(Windows().OpenEnforceWindow(EnforceWindowPage::DanmuWindow));
  screen->ShowDanmu({.type = DanmuType::Movie}, std::vector<DanmuLine>(5000, {.C = "me too", .T = 10}));
  Advance(0.5);
  EXPECT_EQ(Find("DanmuWindow", "danmuShowWindow").Children().size(), 200u);

  // The player's own flies nevertheless.
  screen->OpenSendWindow({});
  Type("DanmuWindow", "danmuSendOutWindow/InputBoxComponent/n1", "and I");
  Tap("DanmuWindow", "danmuSendOutWindow/sendButton");
  Advance(0.1);
  EXPECT_TRUE(std::ranges::any_of(Find("DanmuWindow", "danmuShowWindow").Children(),
                                  [](const Node& flying) { return flying.Text() == "[u]and I[/u]"; }));
}

}  // namespace
}  // namespace vextor
