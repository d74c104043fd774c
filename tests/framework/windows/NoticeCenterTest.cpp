#include <set>

#include "framework/windows/NoticeCenter.h"
#include "tests/framework/windows/WindowsTest.h"

namespace vextor {
namespace {

using enum NoticeEnum;

class RedDots : public WindowsTest {
 protected:
  RedDots() {
    // Two leaders, who share their one skill.
    client.NoticeNodes(TBDotLeaderSkillChange, [](NoticeParam) { return std::vector<NoticeParam>{{1}, {2}}; });
    client.NoticeNodes(LDotLeaderSkillChange, [](NoticeParam leader) {
      return std::vector<NoticeParam>{{skill, leader.first}};
    });
    client.Notice(LDotLeaderSkillChange, [this](NoticeParam node) { return ++checks, due.contains(node.second); });
    for (const NoticeEnum kind : {LDotActivityIndex, LDotChapterBox}) {
      client.NoticeNodes(kind, [this](NoticeParam) { return listed; });
      client.Notice(kind, [](NoticeParam) { return true; });
    }
    // One question for the archives of all heroes.
    client.NoticeNodes(LDotHeroAchivesMission, [](NoticeParam) { return std::vector<NoticeParam>{{1}, {2}, {3}}; });
    client.Notice(LDotAchivesRecordMission, [this](NoticeParam) { return ++checks, true; });
    NoticeCenter::Instance().Init();
  }

  void Change(std::set<int> leaders) {
    due = std::move(leaders);
    NoticeCenter::Instance().SetUpdate();
    Frame();
  }

  static constexpr int skill = 700;
  std::set<int> due;
  std::vector<NoticeParam> listed;  // activities and chapters
  int checks = 0;
};

TEST_F(RedDots, LightUpThroughTheTreeWhileTheWindowShows) {
  Page& city = Enter(WindowPage::MainCityWindow);
  city.RegNoticeDot(city.ui["all"], TBDotAllCharacter);
  city.RegNoticeDot(city.ui["first"], LDotLeaderSkillChange, {skill, 1});
  city.RegNoticeNew(city.ui["second"], LDotLeaderSkillChange, {skill, 2});
  city.RegNoticeDot(city.ui["mail"], LDotNewMail);
  const auto lit = [&] {
    std::string dots;
    for (const char* dot : {"all/redDot", "first/redDot", "second/new", "mail/redDot"})
      dots += ".*"[city.ui[dot].Shown()];
    return dots;
  };

  Change({1});
  EXPECT_EQ(lit(), "**..");
  Change({2});
  EXPECT_EQ(lit(), "*.*.");
  Enter(WindowPage::ShopWindow);
  Change({});
  EXPECT_EQ(lit(), "*.*.");
}

TEST_F(RedDots, ARowThatIsDrawnAgainShowsItsNewNoticeOnly) {
  Page& page = Enter(WindowPage::LeaderDevelopWindow);
  page.RegNoticeDot(page.ui["row"], TBDotLeaderSkillChange, {2});
  page.RegNoticeDot(page.ui["row"], TBDotLeaderSkillChange, {1});
  Change({2});
  EXPECT_FALSE(page.ui["row/redDot"].Shown());
}

TEST_F(RedDots, OnlyWhatSomebodyHearsIsCheckedAndOnceAFrame) {
  Change({1});
  EXPECT_EQ(checks, 0);

  int told = 0;
  NoticeCenter& center = NoticeCenter::Instance();
  const Subscription receiving = center.RegisterReceiver(
      [&](bool) {
        if (++told == 1) center.SetUpdate();  // must not get lost
      },
      TBDotLeaderSkillChange, {1});
  center.SetUpdate();
  Frame();
  EXPECT_EQ(checks, 1);
  Advance(0.5);
  EXPECT_EQ(told, 2);
}

TEST_F(RedDots, AQuestionThatManyBranchesShareIsAskedOnce) {
  int lit = 0;
  const auto count = [&](bool due) { lit += due; };
  NoticeCenter& center = NoticeCenter::Instance();
  const Subscription receiving[] = {center.RegisterReceiver(count, LDotHeroAchivesMission, {2}),
                                    center.RegisterReceiver(count, TBDotAchivesMission)};
  Frame();
  EXPECT_EQ(checks, 1);
  EXPECT_EQ(lit, 2);
}

TEST_F(RedDots, AreRightWithinASecondThoughNobodyAsks) {
  Page& city = Enter(WindowPage::MainCityWindow);
  city.RegNoticeDot(city.ui["all"], TBDotAllCharacter);
  Change({});
  due = {1};
  Advance(1.1);
  EXPECT_TRUE(city.ui["all/redDot"].Shown());
}

TEST_F(RedDots, OnlyTheActivitiesGrowAfterTheFirstBuild) {
  listed = {{0}};
  Page& city = Enter(WindowPage::MainCityWindow);
  city.RegNoticeDot(city.ui["activity"], LDotActivityIndex, {0});
  city.RegNoticeDot(city.ui["story"], TBDotAllChapterBox);

  NoticeCenter::Instance().Init();
  NoticeCenter::Instance().RefreshActivityNode();
  Frame();
  EXPECT_TRUE(city.ui["activity/redDot"].Shown());
  EXPECT_FALSE(city.ui["story/redDot"].Shown());
}

}  // namespace
}  // namespace vextor
