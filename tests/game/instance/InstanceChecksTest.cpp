#include "game/instance/InstanceChecks.h"
#include "game/player/UnlockTables.h"
#include "game/room/RoomTables.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryRequests.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class Instances : public RulesTest {
 protected:
  Instances() {
    Constants({{"secretarea_instanceid_2", 8}});
    Receive(GameMessage_GCFetchSceneRET{.scene_info = {{.config_id = 1, .scene_state = 2, .finish_mod = 1}}});
    TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-03-30 12:00")));  // a Monday
  }

  LoadedTable<LevelDataSet> levels{R"({"levelInfoList": [{"id": 1}, {"id": 2, "Unlock": 1}, {"id": 3, "Unlock": 2}]})"};
  LoadedTable<InstanceUnlockDataSet> rules{R"({"InstanceUnlockList": [
      {"id": 1, "unlocklv": 2, "oddevenopen": 1, "lockprompt": "young"}, {"id": 2, "unlocklevel": 2, "oddevenopen": 2, "weekopen": [1]},
      {"id": 3, "oddevenopen": 3, "weekopen": [2]}]})"};
};

TEST_F(Instances, ARoomHasItsRuleAndTheLockOfItsKind) {
  Mirror<ServerSecretData>().difficulty = 3;
  const struct {
    const char* name;
    TeamRoomTableData room;
    bool open;
    std::string toast;
  } cases[] = {
      {"too young", {.limitid = 1}, false, "young"},
      {"the rule's level is open", {.limitid = 2}, true},
      {"passed", {.preroomtype = 100, .levelid = 1}, true},
      {"locked", {.preroomtype = 100, .levelid = 3, .lockprompt = "later"}, false, "later"},
      {"the next secret level", {.preroomtype = 101, .difficulty = 4}, true},
      {"the one after", {.preroomtype = 101, .difficulty = 5}, false},
      {"a race today", {.instanceid = 8, .preroomtype = 101, .difficulty = 3, .limitid = 2}, true},
      {"a race not cleared", {.instanceid = 8, .preroomtype = 101, .difficulty = 4, .limitid = 2}, false},
      {"a race tomorrow", {.instanceid = 8, .preroomtype = 101, .difficulty = 3, .limitid = 3}, false},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(CheckInstanceUnlock(c.room, LockWarning::Show), c.open) << c.name;
    EXPECT_EQ(Toast(), c.toast) << c.name;
  }
  EXPECT_FALSE(CheckInstanceFinish({.limitid = 2}));
  Script(R"(assert(not mirror:CheckInstanceUnlock({unlocklv = 2}, false))
            assert(not mirror:CheckInstanceUnlock({instanceid = 0, limitid = 1}, false))
            assert(mirror:CheckInstanceUnlock({id = 77, limitid = 1}, false)))");
}

TEST_F(Instances, SomeOpenEveryOtherDay) {
  EXPECT_TRUE(CheckInstanceUnlockByOddeven({.limitid = 2}));
  EXPECT_FALSE(CheckInstanceUnlockByOddeven({.limitid = 1}, DayWarning::NameTheDays));
  EXPECT_EQ(Toast(), Says("CHALLENGE_ODD_OPEN"));
  EXPECT_FALSE(CheckInstanceUnlockByOddeven({.limitid = 3}, DayWarning::NameTheDays));
  EXPECT_EQ(Toast(), Says("CHALLENGE_CLOSE"));
  SkipSeconds(TimeDataTool::OneDaySeconds);
  EXPECT_TRUE(CheckInstanceUnlockByOddeven({.limitid = 1}));
}

TEST_F(Instances, AFriendsHeroComesAlongOnlyWhenBothAreNamed) {
  server.OnSession<GameMessage_CGEnterScene>([](auto&, auto&) {});  // no battle is to begin
  Script("mirror:SendMsgEnterScene(1, nil, false, 5, 0, 4) mirror:SendMsgEnterScene(1, {}, true, 5, 6, 4)");
  const auto sent = Sent<GameMessage_CGEnterScene>();
  EXPECT_FALSE(sent.at(0).teamherodata.Has());
  EXPECT_EQ(sent.at(1).teamherodata->assistheroguid, 6);
  EXPECT_TRUE(sent.at(1).multiplicity);
}

}  // namespace
}  // namespace vextor
