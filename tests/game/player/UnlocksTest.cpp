#include "game/biography/PlotTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/PlayerMessages.h"
#include "game/player/UnlockTables.h"
#include "game/player/Unlocks.h"
#include "game/story/ServerSceneData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class Unlocks : public MirrorTest {
 protected:
  static std::string Open() {
    std::string open;
    for (int id = 1; id <= 7; ++id) open += MainMapEntranceIsLock(id) ? "" : std::to_string(id);
    return open;
  }

  LoadedTable<EntranceUnlockDataSet> rules{R"({"EntranceUnlockList": [
      {"id": 1, "unlocklv": 10, "window": "ShopWindow"}, {"id": 2, "unlocklevel": 101}, {"id": 3, "unlockfunction": [9, 1, 2]},
      {"id": 4, "unlockfunction": [5]}, {"id": 5, "unlockfunction": [4, 1]}, {"id": 6}],
    "EntranceOpenList": [{"id": 6, "isopen": 1}]})"};
};

TEST_F(Unlocks, FollowLevelStoryAndEachOtherEvenInACircle) {
  Me().level = 9;
  EXPECT_EQ(Open(), "");
  EXPECT_TRUE(WindowIsLock(WindowPage::ShopWindow));
  Mirror<ServerSceneData>().UpdateScene({.config_id = 101, .scene_state = 2, .finish_mod = 1});
  EXPECT_EQ(Open(), "23");
  Me().level = 10;
  EXPECT_EQ(Open(), "12345");
  EXPECT_FALSE(WindowIsLock(WindowPage::ShopWindow));
}

TEST_F(Unlocks, TheServersSwitchesReplaceTheTablesOnTheMap) {
  Receive(GameMessage_GCEnterUnlockSwitchRET{.enterunlockid = {1, 2, 3}, .enterunlockswitch = {0, 1}});
  EXPECT_EQ(Open(), "134567");
}

TEST_F(Unlocks, StoryOptionsHaveConditions) {
  const LoadedTable<HeroDataSet> heroes{R"({"heroMainlist": [{"id": 11, "idgroup": 1001}]})"};
  Mirror<ServerHeroData>().UpdataNormalHero({.config_id = 11, .guid = 1, .star_level = 5});
  const PlotProgress story{.difficult = 2, .finishedHistory = {7}};
  struct Case {
    int kind;
    const char* parameter;
    bool met, reported = false;
  };
  for (const Case& c : {Case{0, "", true},
                        {1, "1", true},
                        {1, "2", false},
                        {2, "5;1001", true},
                        {2, "4;1001", false},
                        {3, "7", true},
                        {4, "3", false},
                        {2, "5", false, true},
                        {1, "x", false, true},
                        {7, "1", false, true}}) {
    SCOPED_TRACE(Format("{0} {1}", c.kind, c.parameter));
    log.complaints.clear();
    EXPECT_EQ(CheckCondition({.optionList = {{.condition = c.kind, .conditionparameter = c.parameter}}}, 0, &story),
              c.met);
    EXPECT_EQ(log.complaints.size(), c.reported);
  }
}

}  // namespace
}  // namespace vextor
