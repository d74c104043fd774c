#include "game/room/RoomRequests.h"
#include "game/room/RoomTables.h"
#include "game/room/ServerPreRoomList.h"
#include "game/unlock/UnlockTables.h"
#include "tests/game/room/Unanswered.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class TeamRooms : public RulesTest {
 protected:
  void Join(int64_t master) {
    rooms.myRoom = std::make_shared<ServerMyRoomData>(70, 1, PreRoomLimitInfo{.remainingsecs = INT64_MAX});
    for (const int64_t guid : {1, 2}) rooms.myRoom->AddPlayer({.guid = guid, .ismaster = guid == master});
  }

  LoadedTable<TeamDataSet> table{R"({"TeamRoomList": [{"id": 1}, {"id": 2, "limitid": 9}]})"};
  LoadedTable<InstanceUnlockDataSet> rules{R"({"InstanceUnlockList": [{"id": 9, "unlocklv": 50}]})"};
  ServerPreRoomList& rooms = Mirror<ServerPreRoomList>();
};

TEST_F(TeamRooms, TheLobbyBeginsWithThoseThatCanBeEntered) {
  rooms.UpdateRoomList({{.preroomid = 1, .preroomdataid = 2},
                        {.preroomid = 2, .preroomdataid = 404},
                        {.preroomid = 3, .preroomdataid = 1, .preroomstate = PRS_FULL},
                        {.preroomid = 5, .preroomdataid = 1},
                        {.preroomid = 4, .preroomdataid = 1}});
  std::vector<int64_t> order;
  for (const auto& room : rooms.roomList) order.push_back(room.preRoom.preroomid);
  EXPECT_THAT(order, testing::ElementsAre(4, 5, 3, 1, 2));
}

TEST_F(TeamRooms, OnlyTheLeaderHandsTheRoomOver) {
  SendMsgPreRoomKickPlayer(2);
  Join(2);
  SendMsgPreRoomChangeMaster(2);
  EXPECT_EQ(Toast(), Says("TEAM_MEMBER_UNABLE_CHANGE"));
  Join(1);
  Script("assert(mirror.preRoomList.myRoom.leader.guid == 1) mirror:SendMsgPreRoomChangeMaster(2)");
  EXPECT_TRUE(Sent<GameMessage_CGPreRoomKickPlayer>().empty());
  ASSERT_EQ(Sent<GameMessage_CGPreRoomChangeMaster>().size(), 1u);
  EXPECT_EQ(Sent<GameMessage_CGPreRoomChangeMaster>()[0].preroomid, 70);

  StandInTheCity();
  Receive(GameMessage_GCReqRoomInfoRET{});
  EXPECT_FALSE(rooms.myRoom);
}

TEST_F(TeamRooms, AnInviterIsHeardAgainAfterAnAnswerOrAWhile) {
  EXPECT_TRUE(rooms.AddInviteList(2));
  EXPECT_FALSE(rooms.AddInviteList(2));
  SendMsgPreRoomReplyInvite(70, Invite_Reply_Reject, 2, 1);
  EXPECT_TRUE(rooms.AddInviteList(2));

  Constants({{"team_invite_refuse_time", 60}});
  SkipSeconds(0);
  rooms.AddRefuseList(2);
  SkipSeconds(59);
  EXPECT_TRUE(rooms.inRefuseList(2));
  SkipSeconds(1);
  EXPECT_FALSE(rooms.inRefuseList(2));
}

TEST_F(TeamRooms, ScriptsPickTheFormOfARequestByItsArguments) {
  LeaveUnanswered<GameMessage_CGPreRoomInfo, GameMessage_CRSelectBattleHero>(server);
  Script(R"(mirror:SendMsgPreRoomInfo() mirror:SendMsgPreRoomInfo(1, 8, 100)
            mirror:SendMsgSelectBattleHero(5, 2, 70, 1) mirror:SendMsgSelectBattleHero({tag = 3}, 70, 1)
            mirror:SendMsgSelectBattleHero({5}, nil, 70, 1) mirror:SendMsgSelectBattleHero({}, {}, 70, 1))");
  const auto searches = Sent<GameMessage_CGPreRoomInfo>();
  EXPECT_FALSE(searches.at(0).instanceid.Has());
  EXPECT_EQ(std::tuple(*searches.at(1).preroomdataid, *searches.at(1).instanceid), std::tuple(1, 8));
  const auto choices = Sent<GameMessage_CRSelectBattleHero>();
  ASSERT_EQ(choices.size(), 3u);
  EXPECT_TRUE(choices[0].heroGuid == 5 && choices[1].team_info->tag == 3 && choices[2].isteamrefresh);
}

}  // namespace
}  // namespace vextor
