#include "game/chat/ChatMessages.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/pvp/DuelMessages.h"
#include "tests/game/room/Unanswered.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Friendships : public RulesTest {
 protected:
  Friendships() {  // the chat asks for them as soon as it knows the friends
    LeaveUnanswered<GameMessage_CGGetPrivateRecord, GameMessage_CGGetPrivateChatRecord>(server);
  }

  static void Befriend(std::vector<FriendInfo> players) {
    for (FriendInfo& player : players) player.friendtype = FRIENDSTATUS_FRIEND;
    Receive(GameMessage_GCAskFriendInfoRET{.friendinfo = players});
  }
  static void TheyDo(int operation, int64_t guid) {
    Receive(GameMessage_GCNotifyFriendRET{.operation = operation, .applyerinfo = FriendInfo{.guid = guid}});
  }
  static void IDo(int operation, int64_t guid) {
    Receive(GameMessage_GCOperateFriendRET{.operation = operation, .playerguid = guid});
  }

  ServerFriendList& list = Mirror<ServerFriendList>();
};

TEST_F(Friendships, ThoseWhoAreThereAndHaveSomethingToGiveComeFirst) {
  Befriend({{.guid = 8, .lastlogin = INT64_MIN},
            {.guid = 7, .lastlogin = 9},
            {.guid = 9, .status = 9},
            {.guid = 6, .status = 4},
            {.guid = 5, .level = 99, .status = 1, .sendpointstat = 1},
            {.guid = 3, .level = 5, .status = 1},
            {.guid = 4, .level = 5, .status = 1},
            {.guid = 2, .status = 1, .receivepointstat = 1}});
  EXPECT_THAT(Guids(list.friendList), ElementsAre(2, 4, 3, 5, 6, 7, 8, 9));

  Receive(GameMessage_GCAskFriendInfoRET{.type = 1, .friendinfo = {{.guid = 7, .status = 1}, {.guid = 77}}});
  EXPECT_EQ(list.GetFriend(7)->status(), 1);
  EXPECT_EQ(list.friendList.size(), 8u);
}

TEST_F(Friendships, AHeroBorrowedTodayIsOfferedLast) {
  Befriend({{.guid = 2, .assistHero = HeroInfo{.star_level = 6}, .lastassist = TimeDataTool::GetCurrentTimeAsLong()},
            {.guid = 3},
            {.guid = 4, .assistHero = HeroInfo{.star_level = 3}},
            {.guid = 5, .assistHero = HeroInfo{.star_level = 4}}});
  EXPECT_THAT(Guids(list.GetFriendAssistList()), ElementsAre(5, 4, 2));
}

TEST_F(Friendships, AnApplicationLightsTheDotUntilItIsAnswered) {
  const ShownDot dot(NoticeEnum::LDotSocial);
  TheyDo(FRO_APPLY, 2);
  TheyDo(FRO_APPLY, 2);
  EXPECT_TRUE(dot.lit);
  IDo(FRO_AGREE_APPLY, 2);
  EXPECT_FALSE(dot.lit);

  IDo(FRO_APPLY, 3);
  Receive(GameMessage_GCRequireRandomPlayerRET{.ranType = 1, .FriendInfo = {{.guid = 2}, {.guid = 3}, {.guid = 4}}});
  EXPECT_THAT(Guids(list.serchList), ElementsAre(4));
  TheyDo(FRO_AGREE_APPLY, 3);
  TheyDo(FRO_DEL, 2);
  EXPECT_THAT(Guids(list.friendList), ElementsAre(3));
  EXPECT_THAT(list.addList, IsEmpty());

  // Each has applied to the other.
  for (auto* agrees : {IDo, TheyDo}) {
    IDo(FRO_APPLY, 5);
    TheyDo(FRO_APPLY, 5);
    agrees(FRO_AGREE_APPLY, 5);
    EXPECT_FALSE(dot.lit);
    EXPECT_THAT(list.addList, IsEmpty());
    TheyDo(FRO_DEL, 5);
  }

  Constants({{"friend_limit", 1}});
  SendMsgApplyFriend(4);
  EXPECT_EQ(Toast(), Says("FRIEND_MAX"));
  EXPECT_THAT(Sent<GameMessage_CGOperateFriend>(), IsEmpty());
}

TEST_F(Friendships, OneUnblockUndoesAReportAndABlock) {
  for (const int operation : {AccusationType_Accuse, AccusationType_Shield, AccusationType_Cancel_Shield}) {
    Receive(GameMessage_GCAccusePlayerRET{.opstype = operation, .accusationinfo = FriendInfo{.guid = 2}});
    EXPECT_EQ(list.isAccuse(2), operation != AccusationType_Cancel_Shield);
  }
}

TEST_F(Friendships, CollectingAllPointsTellsTheGainAndSetsTheTotal) {
  Befriend({{.guid = 2, .receivepointstat = SendFriend_Send}});
  Me().token_6 = 40;
  for (int told = 0; told < 2; ++told) {  // the server may have told the new total before
    Receive(GameMessage_GCOneKeyRequireFriendPointRET{.friendguid = {2, 3}, .token_6 = 60, .receivecount = 30});
    EXPECT_EQ(Toast(), Says("FRIEND_ONEKEY_GET_LIMIT", 20));
  }
  Receive(GameMessage_GCOneKeyRequireFriendPointRET{.friendguid = {2, 3}, .token_6 = 75, .receivecount = 30});
  EXPECT_EQ(Toast(), Says("FRIEND_ONEKEY_GET_LIMIT", 15)) << "the server knows best what it has given";
  EXPECT_FALSE(list.CanReceiveFriendPoint());
  Receive(GameMessage_GCOneKeyRequireFriendPointRET{});
  EXPECT_EQ(Me().token_6, 75);
}

TEST_F(Friendships, AnInvitationToFightIsDeclinedOutsideTheCity) {
  Receive(GameMessage_GCBeInvitePVPRET{.sourceguid = 2});
  EXPECT_EQ(Sent<GameMessage_CGReplyInvitePVP>().at(0).reply, 1);
}

TEST_F(Friendships, ScriptsReadThemAndCanMendThem) {
  Befriend({{.guid = 2, .friendname = "Lin"}});
  Script(R"(assert(mirror.friendList.friendList[1].name == "Lin")
            mirror:SendMsgSearchFriend("Lin")
            Override("ServerFriendList", "IsFriend", function(self, guid) return not self:IsFriend(guid) end))");
  EXPECT_FALSE(list.IsFriend(2));
  EXPECT_EQ(Sent<GameMessage_CGSearchFriend>().at(0).playername, "Lin");
}

}  // namespace
}  // namespace vextor
