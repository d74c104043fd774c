#include "game/room/RoomLocks.h"
#include "game/room/RoomTables.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryRequests.h"
#include "game/unlock/UnlockTables.h"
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
    Refusal refusal;
  } cases[] = {
      {"too young", {.limitid = 1}, "young"},
      {"the rule's level is open", {.limitid = 2}},
      {"passed", {.preroomtype = 100, .levelid = 1}},
      {"locked", {.preroomtype = 100, .levelid = 3, .lockprompt = "later"}, "later"},
      {"the next secret level", {.preroomtype = 101, .difficulty = 4}},
      {"the one after", {.preroomtype = 101, .difficulty = 5}, Refusal::Silently()},
      {"a race today", {.instanceid = 8, .preroomtype = 101, .difficulty = 3, .limitid = 2}},
      {"a race not cleared", {.instanceid = 8, .preroomtype = 101, .difficulty = 4, .limitid = 2}, Refusal::Silently()},
      {"a race tomorrow", {.instanceid = 8, .preroomtype = 101, .difficulty = 3, .limitid = 3}, Refusal::Silently()},
  };
  for (const auto& c : cases) EXPECT_EQ(WhyLocked(c.room), c.refusal) << c.name;
  EXPECT_EQ(WhyUnfinished({.limitid = 2}), Refusal::Silently());
  Script(R"(assert(not mirror:CheckInstanceUnlock({unlocklv = 2}, false))
            assert(not mirror:CheckInstanceUnlock({instanceid = 0, limitid = 1}, false))
            assert(mirror:CheckInstanceUnlock({id = 77, limitid = 1}, false)))");
}

TEST_F(Instances, SomeOpenEveryOtherDay) {
  EXPECT_FALSE(WhyNotToday({.limitid = 2}));
  EXPECT_EQ(WhyNotToday({.limitid = 1}), "CHALLENGE_ODD_OPEN");
  EXPECT_EQ(WhyNotToday({.limitid = 1}, ClosedText::Plain), "CHALLENGE_CLOSE");
  EXPECT_EQ(WhyNotToday({.limitid = 3}), "CHALLENGE_CLOSE");
  Script("assert(not mirror:CheckInstanceUnlockByOddeven({limitid = 1}, true, true))");
  EXPECT_EQ(Toast(), Says("CHALLENGE_ODD_OPEN"));
  SkipSeconds(TimeDataTool::OneDaySeconds);
  EXPECT_FALSE(WhyNotToday({.limitid = 1}));
}

TEST_F(Instances, AFriendsHeroComesAlongOnlyWhenBothAreNamed) {
  server.OnSession<GameMessage_CGEnterScene>([](auto&, auto&) { return GameMessage_GCEnterSceneRET{.result = 1}; });
  Script("mirror:SendMsgEnterScene(1, nil, false, 5, 0, 4)");
  Advance(0.1);
  Script("mirror:SendMsgEnterScene(1, {}, true, 5, 6, 4)");
  const auto sent = Sent<GameMessage_CGEnterScene>();
  EXPECT_FALSE(sent.at(0).teamherodata.Has());
  EXPECT_EQ(sent.at(1).teamherodata->assistheroguid, 6);
  EXPECT_TRUE(sent.at(1).multiplicity);
}

}  // namespace
}  // namespace vextor
