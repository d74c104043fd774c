#include "framework/movies/MovieVideoTool.h"
#include "game/gacha/DrawRules.h"
#include "game/gacha/GachaEvents.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaTables.h"
#include "game/gacha/PityReplay.h"
#include "game/mail/ServerMailList.h"
#include "game/tutorial/GuideManager.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class DrawShow : public RulesTest {};

TEST_F(DrawShow, ThePityIsReplayedHeroByHero) {
  const struct {
    PityState start;
    std::vector<int> qualities;
    bool baodi10;
    std::string steps;
  } draws[] = {
      {{5, 1}, {5, 4, 5, 6}, false, "fill 5:2, - 5:2, full 5:3, close 6:0, "},
      {{5, 2}, {5, 6}, true, "full 5:3, - 5:3, "},
      {{5, 3}, {6, 6}, true, "close 6:0, fill 6:1, "},
      {{6, 4}, {6, 5}, false, "close 5:0, fill 5:1, "},
  };
  for (const auto& [start, qualities, baodi10, expected] : draws) {
    std::string steps;
    for (const PityStep& step : ReplayPity(start, qualities, baodi10)) {
      constexpr std::array moves{"-", "fill", "full", "close"};
      steps += Format("{0} {1}:{2}, ", moves[static_cast<int>(step.move)], step.after.stage, step.after.count);
    }
    EXPECT_EQ(steps, expected);
  }

  Me().pyramid_stall = 5;
  Me().pyramid_num = 1;
  const std::vector<HeroInfo> fox{{.config_id = 20020}};
  EXPECT_EQ(ReplayOfDraw({5, 0}, fox, 1, false).size(), 1u);
  EXPECT_TRUE(ReplayOfDraw({5, 0}, fox, 0, false).empty()) << "the pity took no part";
  EXPECT_TRUE(ReplayOfDraw({5, 1}, fox, 1, false).empty()) << "it has not moved";
  EXPECT_TRUE(ReplayOfDraw({99, 0}, fox, 1, false).empty()) << "the stage has no row";
}

TEST_F(DrawShow, PoolsWithAnOpenFloorStandFirstAndTheLastPityPoolIsPreselected) {
  const LoadedTable<GachaDataSet> rows(R"({"GachaPoolManagerList": [
      {"id": 1, "priority": 4, "issecurity": 2}, {"id": 2, "priority": 3, "issecurity": 1, "countDown": 30},
      {"id": 3, "priority": 2, "issecurity": 1}, {"id": 4, "priority": 9, "countDown": 30},
      {"id": 5, "gachatype": 3, "openitem1": 7}]})");
  Receive(GameMessage_GCRequestGachaInfoRET{.baodilist = {{.id = 2, .baodi = true}, {.id = 4, .count = 3}}});

  const PoolList pools = OpenPools();
  std::vector<int> ids;
  for (const GachaPoolManager* pool : pools) ids.push_back(pool->id);
  ASSERT_THAT(ids, testing::ElementsAre(4, 3, 2, 1));
  EXPECT_EQ(FloorCounter(*pools[0]), 5);
  EXPECT_EQ(PlaceOfWantedPool(pools, {.issecurity = true}), 2);
  EXPECT_EQ(PlaceOfWantedPool(pools, {.poolId = 3, .issecurity = true}), 1);
  EXPECT_EQ(PlaceOfWantedPool(pools, {.poolId = 5}), 0);
}

TEST_F(DrawShow, TheMovieSuitsTheScreen) {
  const std::pair<Vec2, std::string_view> screens[] = {{{2340, 1080}, "chouka1560_720"},
                                                       {{1920, 1080}, "chouka1280_720"},
                                                       {{1600, 960}, "chouka1280_800"},
                                                       {{1280, 1024}, "chouka1024_768"}};
  for (const auto& [screen, movie] : screens) EXPECT_EQ(IntroMovieFor(screen), movie);
}

TEST_F(DrawShow, TheFirstUnreadPityLetterGivesTheHint) {
  Mirror<ServerMailList>().UpdateList(
      {{.guid = 1, .mailid = 1}, {.guid = 2, .mailid = 20001, .readed = MAIL_STATE_GETREWARD}});
  EXPECT_EQ(PityMailHint(), "");
  Mirror<ServerMailList>().AddMail({.guid = 3, .mailid = 20002});
  Mirror<ServerMailList>().AddMail({.guid = 4, .mailid = 20001});
  EXPECT_EQ(PityMailHint(), "GACHA_ENTERTAIN_LINKAGE");
}

TEST_F(DrawShow, TheRecordListsOnlyCardsAndEachDrawFromItsLastHero) {
  Windows().OpenEnforceWindow(
      EnforceWindowPage::GachaRecordWindow,
      GameMessage_GCRequestGachaRecordRET{.GachaRecord = {{.gachadata = "40002001;x;;7;40002002"}}});
  const Node lines = Find("GachaRecordWindow", "listRecord");
  ASSERT_EQ(lines.Count(), 2);
  EXPECT_EQ(lines[0].Page("rare"), 5);
  EXPECT_EQ(lines[1].Page("rare"), 6);
}

TEST_F(DrawShow, SharingAResultLeavesItsButtonsAsTheyWere) {
  const GachaResultWindowArg combined{.heroList = {{.config_id = 20020}}};
  const Node result = Windows().OpenEnforceWindow(EnforceWindowPage::GachaResultWindow, combined)->ui;
  result["btnShare"].Fire();
  EXPECT_FALSE(result["Confirm"].Shown());
  Advance(0.1);
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::ShareWindow));
  EXPECT_TRUE(result["Confirm"].Shown());
  EXPECT_FALSE(result["btnSkip"].Shown());
}

TEST_F(DrawShow, AMovieThatNeverEndsGivesWayToTheResultOnce) {
  server.OnSession<GameMessage_CGRequestGachaInfo>([](auto&, auto&) { return GameMessage_GCRequestGachaInfoRET{}; });
  Windows().GoToPage(WindowPage::GachaMainWindow, GachaMainWindowArgs{1});
  Advance(0.5);
  Receive(GameMessage_GCRequestGachaRET{.addheroes = {{.config_id = 20020, .guid = 9}}});
  MovieVideoTool::Instance().Pause();
  Advance(9);
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::GachaResultWindow));
  Advance(2);
  ASSERT_TRUE(Tap("GachaResultWindow", "Confirm"));
  MovieVideoTool::Instance().End();
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::GachaResultWindow));
}

TEST_F(DrawShow, APoolThatEndsLeavesThePageAndTheTapMeantForItDrawsFromNoOther) {
  const LoadedTable<GachaDataSet> rows(R"({"GachaPoolManagerList": [{"id": 1, "priority": 2},
      {"id": 2, "priority": 1, "gachatype": 2, "endtime": "2026-01-05 13:00:00"}]})");
  server.OnSession<GameMessage_CGRequestGachaInfo>([](auto&, auto&) { return GameMessage_GCRequestGachaInfoRET{}; });
  server.OnSession<GameMessage_CGRequestGacha>([](auto&, auto&) {});
  TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-01-05 12:59:59")));
  Windows().GoToPage(WindowPage::GachaMainWindow);
  Advance(0.5);
  const Node pools = Find("GachaMainWindow", "GachapoolList");
  ASSERT_EQ(pools.Count(), 2);
  ASSERT_TRUE(AdvanceUntil([&] { return pools.Count() == 1; }));

  const Node draw = Find("GachaMainWindow", "LuckydrawButton");
  EXPECT_FALSE(Stage::Instance().Tap(draw));
  Advance(0.6);
  EXPECT_TRUE(Stage::Instance().Tap(draw));
  EXPECT_EQ(Sent<GameMessage_CGRequestGacha>().size(), 1u);
}

TEST_F(DrawShow, TheGuidedDrawIsFreeCannotBeSkippedAndLeadsBack) {
  const LoadedTable<GuideDataSet> guides(R"({"guideList": [{"id": 0, "contentList": [1]}],
                                             "guideContentList": [{"id": 1, "contentType": "LABORER"}]})");
  server.OnSession<GameMessage_CGRequestGachaInfo>([](auto&, auto&) { return GameMessage_GCRequestGachaInfoRET{}; });
  server.OnSession<GameMessage_CGRequestGacha>(
      [](auto&, auto&) { return GameMessage_GCRequestGachaRET{.addheroes = {{.config_id = 20020, .guid = 9}}}; });
  static_cast<GuideManager&>(GuideState::Instance()).ForceStartGuide(ConstantDataTool::GetIntVal("guide_gacha"));
  Windows().GoToPage(WindowPage::GachaMainWindow, GachaMainWindowArgs{2});
  Advance(0.5);
  EXPECT_EQ(Windows().GetCurPageWindow()->ui.Page("buttonType"), 1);

  ASSERT_TRUE(Tap("GachaMainWindow", "LuckydrawButton"));
  ASSERT_TRUE(AdvanceUntil([] { return !IsGuideState(); }));
  EXPECT_EQ(Sent<GameMessage_CGRequestGacha>().at(0).gachaid, 1);
  EXPECT_FALSE(Windows().GetCurPageWindow()->pane["btnSkip"].Shown());
  MovieVideoTool::Instance().End();
  Advance(1);
  ASSERT_TRUE(Tap("GachaResultWindow", "Confirm"));
  EXPECT_NE(Windows().GetCurPageWindow()->SelfPage(), WindowPage::GachaMainWindow);
}

}  // namespace
}  // namespace vextor
