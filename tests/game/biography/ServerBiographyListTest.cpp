#include "game/biography/PlotConditions.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class Biographies : public RulesTest {
 protected:
  Biographies() { list.Load({{.plotid = 1, .history = PlotHistoryData{.historylist = {{.record = {10, 11}}}}}}); }

  LoadedTable<PlotDataSet> plots{R"({"PlotMainList": [{"id": 1, "startpointid": 10}],
                                     "PlotPointDisplayList": [{"id": 10, "startstoryid": 100}]})"};
  ServerBiographyList& list = Mirror<ServerBiographyList>();
};

TEST_F(Biographies, RequestsNameTheStepAtWhichThePlayerStands) {
  server.OnSession<GameMessage_CGPlotInstanceStory>([](auto&, auto&) {});  // nobody has entered the game
  SendPlotInstanceStory(1);                                                // none is being played
  list.StartBiography(1, 3);
  SendPlotInstanceStory(2);
  list.SyncCur(PlotCurrentData{.currentlist = {{.pointid = 10}, {.pointid = 12, .storyidlist = {120, 121}}}});
  SendPlotInstanceStory(3);

  std::vector<std::array<int, 3>> steps;
  for (const auto& sent : Sent<GameMessage_CGPlotInstanceStory>())
    steps.push_back({sent.pointid, sent.storyid, sent.option});
  EXPECT_THAT(steps, testing::ElementsAre(std::array{10, 100, 2}, std::array{12, 121, 3}));
  EXPECT_EQ(list.GetCurPlotStory()->totalFinishCount(), 3);
}

TEST_F(Biographies, OptionsHaveConditions) {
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

TEST_F(Biographies, OptionsAreCheckedAgainstTheOneBeingPlayed) {
  const PlotPointConectDataTable point{.optionList = {{.condition = 3, .conditionparameter = "11"}}};
  EXPECT_FALSE(CheckCondition(point, 0));
  list.StartBiography(1, 2);
  EXPECT_TRUE(CheckCondition(point, 0));
  Script(R"(local hard = {optionList = {{condition = 4, conditionparameter = "2"}}}
            assert(mirror:CheckCondition(hard, 0))
            mirror.serverBiographyList:SyncCur(nil)
            assert(not mirror:CheckCondition(hard, 0)))");
}

TEST_F(Biographies, OneThatTheTablesLackHasNoRun) {
  list.StartBiography(2, 1);
  EXPECT_FALSE(list.GetCurPlotStory()->HaveProgress());
  EXPECT_EQ(list.GetCurPlotStory()->storyId(), 0);
}

}  // namespace
}  // namespace vextor
