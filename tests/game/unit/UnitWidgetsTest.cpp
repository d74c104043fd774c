#include "game/hero/HeroTables.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/leader/ui/LeaderInfoUI.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/HeroInfoUI.h"
#include "game/unit/ui/MonsterHead.h"
#include "game/unit/ui/ProcessBarCtrl.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class HeroWidgets : public MirrorTest {
 protected:
  ~HeroWidgets() override { host.Dispose(); }

  static std::shared_ptr<NormalHero> HeroOf(int id) {
    return std::make_shared<NormalHero>(HeroInfo{.config_id = id, .guid = 1, .level = 1, .star_level = 1});
  }
  template <class T>
  T& Put() {
    return host.Put(Node::Create(T::item)).template As<T>();
  }

  const Node host = Stage::Root().Put(Node::Create());
  const HeroMainTableData* crane = Table<HeroDataSet>().GetHeroData(20010);
};

TEST_F(HeroWidgets, AHeadThatWasEmptyOrFallenShowsTheNextHeroWhole) {
  HeroHead& head = Put<HeroHead>().Init(nullptr);
  EXPECT_FALSE(head.ui["level"].Shown());
  head.SetHp(1000, -1);
  EXPECT_EQ(head.ui["lifeBar"].Value(), 0);

  head.Init(crane, /*level=*/12, /*star=*/2);
  for (const char* part : {"icon", "level", "levelBar", "star", "max"}) EXPECT_TRUE(head.ui[part].Shown()) << part;
  EXPECT_EQ(head.ui.Page("die"), 0);
  head.Init(crane, /*level=*/11, /*star=*/2);
  EXPECT_FALSE(head.ui["max"].Shown());
  head.SetHp(1000, 0);
  EXPECT_EQ(head.ui["lifeBar"].Value(), 1000);
}

TEST_F(HeroWidgets, ASkillThatIsNotLearntLeavesTheOthersTheirLevels) {
  const auto hero = HeroOf(20010);
  hero->info.skill_levels = {1, 0, 3};
  HeroInfoUI& tip = HeroInfoUI::Open(host);
  tip.Init(hero);
  EXPECT_EQ(tip.ui["sklillList"].Count(), 2);
  EXPECT_EQ(tip.ui["sklillList/1/Lv"].Text(), "3");
}

TEST_F(HeroWidgets, ALeaderCarriesItsHealthByMode) {
  const HeroAttr attr{.MaxHp = IntAbilityScore{100, 20}, .InitHp = -5, .InitHp_SecretArea = 0};
  const auto leader = std::make_shared<LeaderHero>(LeaderInfo{.config_id = 1001, .attr = attr});
  auto& head = Put<LeaderHead>();
  head.InitNoRecovery(leader, HealthIn::Expedition);
  EXPECT_EQ(head.ui.PageName("die"), "yes");
  head.InitNoRecovery(leader, HealthIn::SecretArea);
  EXPECT_EQ(head.ui.PageName("die"), "no");
  EXPECT_EQ(head.ui["hpProgress"].Value(), 120);
}

TEST_F(HeroWidgets, ThereIsOneTipOfAClassAndTheBackKeyClosesOneAtATime) {
  MonsterInfoUI::Open(host);
  HeroInfoUI::Open(host).Init(HeroOf(20010));
  HeroInfoUI::Open(host).Init(HeroOf(20020));
  EXPECT_EQ(host.Children().size(), 2u);

  Windows().OnClickMachineBack();
  EXPECT_FALSE(HeroInfoUI::IsShow());
  EXPECT_TRUE(MonsterInfoUI::IsShow());
  Windows().OnClickMachineBack();
  EXPECT_THAT(host.Children(), testing::IsEmpty());
}

TEST_F(HeroWidgets, TheLeadersSkillPanelHasThreeWaysToClose) {
  int told = 0;
  const Subscription closed = RegisterEvent(MessageDefine::On_LeaderSkillUI_Close, [&] { ++told; });
  const Node button = host.Put(Node::Create("PublicUI", "Tab"));
  const auto closeBy = [&](void (*close)(LeaderSkillInfoUI&)) {
    auto& panel = LeaderSkillInfoUI::Open(host);
    panel.Init(*GetISkillData(1001101), LeaderHero({}), button.Select(true));
    close(panel);
    Frame();
    EXPECT_FALSE(LeaderSkillInfoUI::IsShow());
    return std::pair(std::exchange(told, 0), button.Selected());
  };
  EXPECT_EQ(closeBy([](LeaderSkillInfoUI& panel) { panel.ui["trigger"].Fire(); }), std::pair(1, false));
  EXPECT_EQ(closeBy([](LeaderSkillInfoUI& panel) { panel.OnClickHide(); }), std::pair(0, false));
  EXPECT_EQ(closeBy([](LeaderSkillInfoUI&) { LeaderSkillInfoUI::OnHideTip(); }), std::pair(1, true));
}

TEST_F(HeroWidgets, TheExperienceBarWrapsOnceALevelEverFaster) {
  const Node bar = host.Put(Node::Create("PublicUI", "GoldBar")), level = host["level"];
  const ExpGain gain{crane, 1, {.expold = 10, .expnew = 30, .lvold = 3, .lvnew = 5}};
  ProcessBarCtrl::SetProcesBarParams(bar, gain, 1, level, /*islimit=*/true);
  Advance(1.25);
  EXPECT_EQ(level.Text(), "4");
  EXPECT_EQ(bar.Max(), 150) << "that of level 3";
  Advance(0.4);
  EXPECT_EQ(level.Text(), "5");
  Advance(0.3);
  EXPECT_EQ(std::pair(bar.Value(), bar.Max()), std::pair(30., 250.));
  EXPECT_EQ(level.Text(), "满级");

  int ended = 0;
  ProcessBarCtrl::CommonProcesssBarRun(
      bar, {.changeLv = 2, .endValue = 7, .lvText = level.Text(1), .end = [&] { ++ended; }});
  EXPECT_EQ(level.Text(), "2");
  Advance(2);
  EXPECT_EQ(std::tuple(level.Text(), bar.Value(), ended), std::tuple("3", 7., 1));
}

}  // namespace
}  // namespace vextor
