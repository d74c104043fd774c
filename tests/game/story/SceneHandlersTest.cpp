#include "game/battle/BattleExits.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"
#include "game/room/RoomMessages.h"
#include "game/story/StoryMessages.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class SceneReplies : public GameTest {
 protected:
  SceneReplies() { EnterCity(); }

  void Hear(const auto& message) {
    server.Push(message);
    Advance(0.2);
  }
  static WindowPage CurrentPage() {
    return Windows().GetCurPageWindow() ? Windows().GetCurPageWindow()->SelfPage() : WindowPage::Null;
  }
};

TEST_F(SceneReplies, AnUnknownLevelLeavesTheScreenAsItIs) {
  Hear(GameMessage_GCEnterSceneRET{.config_id = 1});
  EXPECT_EQ(CurrentPage(), WindowPage::MainCityWindow);
}

TEST_F(SceneReplies, AnInstanceEntersItsRoomAndKnowsItsWayBack) {
  const LoadedTable<ChallengeInstanceDataSet> instances(R"({"ChallengeInstanceList": [{"id": 7, "instancetype": 3}]})");
  for (const auto& [instance, page] :
       {std::pair{7, WindowPage::AwakeWindow}, {8, WindowPage::ChallengeInstanceWindow}}) {
    Windows().BackMainCity();
    Hear(GameMessage_GCEnterChallengeInstanceRET{.instanceId = instance, .roomguid = instance, .room_server_id = 2});
    EXPECT_EQ(BattleExits::Instance().backuPageWindows, page);
  }
  Hear(GameMessage_GCEnterMultiInstanceRET{.roomguid = 9, .room_server_id = 2});
  EXPECT_EQ(CurrentPage(), WindowPage::MultiPVETeamSelectionWindow);

  std::vector<int64_t> rooms;
  for (const auto& request : server.Received<GameMessage_CREnterRoom>()) rooms.push_back(request.roomguid);
  EXPECT_THAT(rooms, testing::ElementsAre(7, 8, 9));
}

}  // namespace
}  // namespace vextor
