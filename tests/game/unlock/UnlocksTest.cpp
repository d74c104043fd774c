#include "game/story/ServerSceneData.h"
#include "game/unlock/UnlockMessages.h"
#include "game/unlock/UnlockTables.h"
#include "game/unlock/Unlocks.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class Unlocks : public MirrorTest {
 protected:
  static std::string Open() {
    std::string open;
    for (int id = 1; id <= 7; ++id) open += WhyEntranceLocked(id) ? "" : std::to_string(id);
    return open;
  }

  LoadedTable<EntranceUnlockDataSet> rules{R"({"EntranceUnlockList": [
      {"id": 1, "unlocklv": 10, "window": "ShopWindow", "prompt_des": "early"}, {"id": 2, "unlocklevel": 101}, {"id": 3, "unlockfunction": [9, 1, 2]},
      {"id": 4, "unlockfunction": [5]}, {"id": 5, "unlockfunction": [4, 1]}, {"id": 6}],
    "EntranceOpenList": [{"id": 6, "isopen": 1}]})"};
};

TEST_F(Unlocks, FollowLevelStoryAndEachOtherEvenInACircle) {
  Me().level = 9;
  EXPECT_EQ(Open(), "");
  EXPECT_EQ(WhyLocked(WindowPage::ShopWindow), "early");
  Mirror<ServerSceneData>().UpdateScene({.config_id = 101, .scene_state = 2, .finish_mod = 1});
  EXPECT_EQ(Open(), "23");
  Me().level = 10;
  EXPECT_EQ(Open(), "12345");
  EXPECT_FALSE(WhyLocked(WindowPage::ShopWindow));
}

TEST_F(Unlocks, TheServersSwitchesReplaceTheTablesOnTheMap) {
  Receive(GameMessage_GCEnterUnlockSwitchRET{.enterunlockid = {1, 2, 3}, .enterunlockswitch = {0, 1}});
  EXPECT_EQ(Open(), "134567");
}

}  // namespace
}  // namespace vextor
