/*
 * Pushes scene and instance replies to a client in the main city and checks the page it ends on
 * and the rooms it asks to enter. A reply for an unknown level must leave the page alone.
 */
#include "game/instance/InstanceMessages.h"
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
    // Without a page window the answer is Null, so a failed check reports a wrong page instead of
    // crashing.
    return Windows().GetCurPageWindow() ? Windows().GetCurPageWindow()->SelfPage() : WindowPage::Null;
  }
};

TEST_F(SceneReplies, AnUnknownLevelLeavesTheScreenAsItIs) {
  Hear(GameMessage_GCEnterSceneRET{.config_id = 1});
  EXPECT_EQ(CurrentPage(), WindowPage::MainCityWindow);
}

TEST_F(SceneReplies, AnInstanceEntersItsRoom) {
  // The return to the city in between shows that a second instance leads to its own room and is
  // not taken for the first.
  for (const int room : {7, 8}) {
    Windows().BackMainCity();
    Hear(GameMessage_GCEnterChallengeInstanceRET{.roomguid = room, .room_server_id = 2});
  }
  Hear(GameMessage_GCEnterMultiInstanceRET{.roomguid = 9, .room_server_id = 2});
  EXPECT_EQ(CurrentPage(), WindowPage::MultiPVETeamSelectionWindow);

  std::vector<int64_t> rooms;
  for (const auto& request : server.Received<GameMessage_CREnterRoom>()) rooms.push_back(request.roomguid);
  EXPECT_THAT(rooms, testing::ElementsAre(7, 8, 9));
}

}  // namespace
}  // namespace vextor
