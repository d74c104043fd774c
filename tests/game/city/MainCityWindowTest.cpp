#include "engine/device/Display.h"
#include "engine/files/Assets.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/LoadedTable.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/NoticeCenter.h"
#include "game/activity/ServerActivityData.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ServerBuffData.h"
#include "game/city/CityBuildings.h"
#include "game/city/CityEvents.h"
#include "game/city/CityTables.h"
#include "game/player/PlayerMessages.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomMessages.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/unlock/UnlockTables.h"
#include "tests/game/city/CityTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

constexpr std::string_view city = "MainCityWindow";

class MainCityWindowTest : public CityTest {
 protected:
  static Node Building(std::string_view path) { return On("MainView").Find(path); }

  static void BeginFirstEntry() {
    GameEngine::Instance().firstEnterMainCity = true;
    ComeBackAtLevel(12);
  }

  void SetDue(NoticeEnum leaf, bool due) {
    world.client.Notice(leaf, [due](NoticeParam) { return due; });
    NoticeCenter::Instance().SetUpdate();
    Settle();
  }
};

TEST_F(MainCityWindowTest, ShowsThePlayerAndFollowsChanges) {
  const Node player = On("PlayerInformation");
  EXPECT_EQ(player["playerID"].Text(), "云中客");
  EXPECT_EQ(player["playerHead/level"].Text(), "12");
  EXPECT_THAT(player["ExpProgress"].Value(), testing::AllOf(testing::Gt(0), testing::Lt(1)));
  EXPECT_EQ(player["resourceBar/resourceComponentList/0"].Text(), "86400");

  Me().portrait = 64000002;
  server.Push(GameMessage_GCAlterSummonerRET{});
  server.Push(GameMessage_GCAttrRefresh{.attr = attrRefresh{.gold = 5}});
  Settle();
  EXPECT_EQ(player["playerHead/head"].Icon(), "ui://PlayerHeadIcon/Fox");
  EXPECT_EQ(player["resourceBar/resourceComponentList/0"].Text(), "5");
}

TEST_F(MainCityWindowTest, EveryBuildingCanBeTouchedAndLeadsToItsFeature) {
  const std::pair<std::string, std::string> ways[] = {{"StoryButton", "StoryMainWindow"},
                                                      {"PreRoomButton", "PreRoomPlatformWindow"},
                                                      {"ActivityButton", "ActivityWindow"},
                                                      {"GamePlayButton", "MainMapWindow"},
                                                      {"FriendButton", "SocialWindow"},
                                                      {"MailButton", "MailWindow"},
                                                      {"ShopButton", "ShopWindow"},
                                                      {"MissionButton", "MissionWindow"},
                                                      {"CompositeButton", "HeroCombineWindow"},
                                                      {"LuckyButton", "GachaMainWindow"},
                                                      {"HeroButton", "HeroDevelopWindow"},
                                                      {"GodBeastButton", "SpiritAnimalMainWindow"},
                                                      {"LeaderButton", "LeaderDevelopWindow"},
                                                      {"PVPButton", "PVPChooseWindow"}};
  for (const auto& [building, window] : ways) {
    EXPECT_TRUE(Building(building)["spine"].Hosted()) << building;
    Tap(city, "MainView/" + building);
    Settle();
    EXPECT_EQ(Top(), window);
    Advance(1.5);  // past the opening of the map
    Windows().OnClickMachineBack();
    Settle();
    ASSERT_EQ(Top(), city);
  }
}

TEST_F(MainCityWindowTest, ASubjectsDoorAddsABuilding) {
  AddBuildings(world.client, {{"BakeryButton", EnforceWindowPage::MailWindow, 0}});
  ComeBackAtLevel(12);
  Tap(city, "MainView/BakeryButton");
  Settle();
  EXPECT_EQ(Top(), "MailWindow");
}

TEST_F(MainCityWindowTest, ALockedBuildingIsDarkAndSaysWhyUntilThePlayerHasComeSoFar) {
  ComeBackAtLevel(4);
  EXPECT_EQ(Building("CompositeButton").PageName("state"), "locked");
  EXPECT_FALSE(Building("CompositeButton/spine").Hosted());
  Tap(city, "MainView/CompositeButton");
  EXPECT_EQ(Toast(), TextOf("UNLOCK_AT_LEVEL_5"));
  EXPECT_EQ(Windows().GetCurPageWindow()->Name(), city);

  Tap(city, "MainView/StoryButton");  // has no row, and yet no lock
  Me().level = 5;
  Windows().OpenBackWindowPage();
  EXPECT_EQ(Building("CompositeButton").PageName("state"), "open");
  EXPECT_TRUE(Building("CompositeButton/spine").Hosted());
}

TEST_F(MainCityWindowTest, TheGateOpensOnceAndNothingBeginsBeforeItHas) {
  std::vector<std::string> begun;
  const Subscription tutorial = RegisterEvent(MessageDefine::GuideOpenWindow, [&] { begun.push_back("tutorial"); });
  const Subscription shown = RegisterEvent(MessageDefine::OnMainCityWindowShow, [&] { begun.push_back("shown"); });
  server.received.clear();

  BeginFirstEntry();
  const Node gate = On("doorSpine");
  Windows().OnClickMachineBack();
  EXPECT_TRUE(gate.Hosted() && gate.OnScreen());
  EXPECT_FALSE(Building("StoryButton/titleSpine").Shown());
  ASSERT_TRUE(AdvanceUntil([] { return Building("StoryButton/titleSpine").Shown(); }));
  EXPECT_FALSE(Building("LeaderButton/titleSpine").Shown());
  EXPECT_FALSE(Stage::Instance().inputEnabled);
  EXPECT_THAT(begun, IsEmpty());

  Advance(2);
  EXPECT_TRUE(Building("LeaderButton/titleSpine").Shown());
  EXPECT_FALSE(On("doorSpine").Hosted());
  EXPECT_TRUE(Stage::Instance().inputEnabled);
  EXPECT_THAT(begun, ElementsAre("tutorial", "shown"));
  EXPECT_THAT(server.Received<GameMessage_CGReqRoomInfo>(), SizeIs(1));

  ComeBackAtLevel(12);
  EXPECT_FALSE(On("doorSpine").Hosted());
  EXPECT_THAT(begun, SizeIs(4));
}

TEST_F(MainCityWindowTest, ATitleThatIsAFigureMakesItsEntryAndThenIdles) {
  const std::string title = AssetPath::LocalizationUISpine("MainCityShopButton_title");
  Assets::UseBundles([title](std::string_view path) -> std::optional<std::string> {
    if (path != title) return std::nullopt;
    return R"({"animations": {"a": {"length": 0.5}, "b": {"length": 1}}})";
  });
  BeginFirstEntry();
  ASSERT_TRUE(AdvanceUntil([] { return Building("ShopButton/titleSpine").Shown(); }));
  EXPECT_EQ(AnimationIn(Building("ShopButton/titleSpine")), "a");
  Advance(2);
  EXPECT_EQ(AnimationIn(Building("ShopButton/titleSpine")), "b");
}

TEST_F(MainCityWindowTest, AnEntranceThatIsBrokenOffLeavesNoDeadScreen) {
  BeginFirstEntry();
  Windows().GoToPage(WindowPage::ShopWindow);
  Frame();  // the shop's own opening
  EXPECT_TRUE(Stage::Instance().inputEnabled);

  Windows().BackMainCity();
  Tap(city, "MainView/HeroButton");
  Windows().BackMainCity();  // the first page, out of the pool
  EXPECT_FALSE(On("doorSpine").Hosted());
  EXPECT_TRUE(Building("HeroButton/titleSpine").Shown());
  EXPECT_EQ(On("PlayerInformation").Alpha(), 1);
}

TEST_F(MainCityWindowTest, LayersMoveAtTheirOwnPaceAndRestInTheMiddleOfAnyScreen) {
  const float rest = Building("ActivityButton").Position().x;
  Display::Instance().SetResolution({1600, 720});
  EXPECT_FLOAT_EQ(On("MainView").Scroll().x, 0.5f);
  EXPECT_FLOAT_EQ(Building("ActivityButton").Position().x, rest);

  InvokeEvent(MessageDefine::GuideScrollMainCity, GuideScrollMainCityArgs{0});
  const float half = (On("MainView").ContentSize().x - 1600) / 2;
  const float speed = Table<MainCityMoveDataSet>().GetMoveSpeed("ACTIVITY_MOVE_SPEED");
  EXPECT_EQ(On("MainView").Scroll().x, 0);
  EXPECT_FLOAT_EQ(Building("ActivityButton").Position().x, rest - half * speed / 2);

  On("MainView").Scroll({1, 0});
  EXPECT_FLOAT_EQ(Building("ActivityButton").Position().x, rest + half * speed / 2);
}

TEST_F(MainCityWindowTest, NoticesMarkTheBuildings) {
  SetDue(NoticeEnum::LDotNewMail, true);
  EXPECT_TRUE(Building("MailButton/redDot").Shown());
  EXPECT_EQ(AnimationIn(Building("MailButton/spine")), "b");

  // The altar's dot has two causes, and the one that is not due does not put it out.
  SetDue(NoticeEnum::LDotAchivesRecordMission, false);  // the veteran has such a mission to claim
  for (const NoticeEnum cause : {NoticeEnum::LDotGacha, NoticeEnum::LDotAchivesRecordMission}) {
    SetDue(cause, true);
    EXPECT_TRUE(Building("LuckyButton/redDot").Shown());
    SetDue(cause, false);
    EXPECT_FALSE(Building("LuckyButton/redDot").Shown());
  }
}

TEST_F(MainCityWindowTest, TheStageTellsWithinASecondThatMatchesHaveOpened) {
  const LoadedTable<EntranceUnlockDataSet> hours{
      R"({"EntranceUnlockList": [{"id": 1, "window": "PVPMainWindow"}, {"id": 2, "window": "PVPChooseWindow"}],
          "DailySystemControlList": [{"id": 1, "opentype": 1, "openstarttime1": "12:00", "openendtime1": "14:00",
                                      "openstarttime2": "19:00", "openendtime2": "22:00"}]})"};
  const int64_t noon = TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-03-02 12:00"));
  TimeDataTool::SetServerTime(noon - 3);
  Advance(2);
  EXPECT_EQ(Building("PVPButton").Page("open"), 0);
  Advance(2.1);
  EXPECT_EQ(Building("PVPButton").Page("open"), 1);
}

TEST_F(MainCityWindowTest, TheCarnivalAndTheSecretOfferShowWhileTheyLast) {
  EXPECT_FALSE(Building("ShopButton/limitTime").Shown());

  Mirror<ServerSecretShopData>().cfgid = 1;
  Mirror<ServerSecretShopData>().view = 1;
  Mirror<ServerSecretShopData>().endTime = TimeDataTool::GetCurrentTimeAsLong() + 3600;
  ComeBackAtLevel(12);
  EXPECT_TRUE(Building("CarnivalButton").Shown());
  EXPECT_TRUE(Building("ShopButton/limitTime").Shown());

  Mirror<ServerActivityData>().InitActivityDataFromServer({});
  InvokeEvent(MessageDefine::CarnivalButtonRefresh);
  EXPECT_FALSE(Building("CarnivalButton").Shown());
}

TEST_F(MainCityWindowTest, TheBuffPanelIsThereWhileThePlayerHasBuffs) {
  constexpr int fortune = 70000001;
  Mirror<ServerBuffData>().SetInfos({{.id = fortune, .remain_times = 3, .dislodgetype = BUFFTYPE_REMAINTIMES},
                                     {.id = fortune,
                                      .invalid_time = TimeDataTool::GetCurrentTimeAsLong() + 63,
                                      .dislodgetype = BUFFTYPE_INVALIDTIME}});
  Tap(city, "buffSwitch");
  const Node rows = On("cmptUpList/buffList");
  EXPECT_TRUE(rows.OnScreen());
  EXPECT_EQ(rows[0]["buffTime"].Text(), "剩余3次");
  EXPECT_EQ(rows[0].PageName("state"), "waiting");
  EXPECT_EQ(rows[1]["buffTime"].Text(), "");
  Advance(1.1);
  EXPECT_EQ(rows[1]["buffTime"].Text(), "1分钟");
  Advance(5);
  EXPECT_EQ(rows[1]["buffTime"].Text(), TextOf("DROPBUFF_LESS_THEN_1MIN"));

  Tap(city, "touch");
  EXPECT_FALSE(rows.OnScreen());
  Tap(city, "buffSwitch");
  Mirror<ServerBuffData>().SetInfos({});
  Settle();
  EXPECT_FALSE(rows.OnScreen());
  EXPECT_FALSE(On("buffSwitch").Shown());
}

TEST_F(MainCityWindowTest, TheBackKeyAsksToQuit) {
  Windows().OnClickMachineBack();
  EXPECT_EQ(Question(), TextOf("LOGIN_SIGN_OUT"));
}

TEST_F(MainCityWindowTest, APlayerWhoStillBelongsToARoomIsOfferedTheWayBack) {
  server.Push(GameMessage_GCReqRoomInfoRET{.preroomid = 4, .roomguid = 9, .roomtype = ROOMTYPE_PVESECRETAREA});
  Settle();
  EXPECT_EQ(Question(), TextOf("RECONNECT_SECRETAREA"));
  Tap("WarningWindow", "OKButton2");
  Settle();
  ASSERT_THAT(server.Received<GameMessage_CGReplayReEnterRoom>(), SizeIs(1));
  EXPECT_EQ(server.Received<GameMessage_CGReplayReEnterRoom>()[0].reply, Reply_ReEnterRoom_Agree);

  server.Push(GameMessage_GCReqRoomInfoRET{.preroomid = 4});
  Settle();
  EXPECT_EQ(Question(), TextOf("TEAM_RETURN"));
  Tap("WarningWindow", "CancelButton");
  Settle();
  EXPECT_THAT(server.Received<GameMessage_CGPreRoomEnterGameCancel>(), SizeIs(1));
}

}  // namespace
}  // namespace vextor
