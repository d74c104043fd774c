#include "framework/tables/LoadedTable.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/FeedingQuestions.h"
#include "game/unit/NormalHero.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class FeedingQuestions : public EmptyStageTest {
 protected:
  struct Question : EnforceWindowOf<WarningHeroEquiReplaceWindowArg> {
    using EnforceWindowOf::args;
    void Refresh() override {}
  };

  FeedingQuestions() { world.client.Popup(popup, Make<Question>); }

  static const auto& Asked() { return dynamic_cast<Question&>(*Windows().FindEnforceWindow(popup)).args; }

  static constexpr auto popup = EnforceWindowPage::HeroEquiReplaceWindow;
  const std::shared_ptr<NormalHero> rare = std::make_shared<NormalHero>(HeroInfo{.config_id = 20010}),
                                    common = std::make_shared<NormalHero>(HeroInfo{.config_id = 20060});
  int wentAhead = 0;
  const WarningCalls calls{.defaultCall = [this] { ++wentAhead; }};
};

TEST_F(FeedingQuestions, NameEachRareHeroOnce) {
  ShowHeroRareWarning({common}, calls);
  EXPECT_EQ(wentAhead, 1);
  ShowHeroRareWarning({rare, common, rare}, calls);
  EXPECT_EQ(wentAhead, 1);
  EXPECT_THAT(Asked().deveHeros, ElementsAre(rare));
}

TEST_F(FeedingQuestions, AddUpWhatItCostsToTakeEverythingOff) {
  ShowHeroEquiReplaceWarning({rare, common}, calls);
  EXPECT_EQ(wentAhead, 1);

  const LoadedTable<EquipDataSet> costs{R"({"equipLevelUpCostList": [{"star": 1, "dischargecostnum": 70}]})"};
  const auto piece = [](int star) { return std::make_shared<ServerEquipData>(equipInfo{.star = star}); };
  common->armorList = {piece(1), piece(2)};  // the second has no row
  common->accessoryList = {piece(1)};
  ShowHeroEquiReplaceWarning({rare, common}, calls);
  EXPECT_THAT(Asked().deveHeros, ElementsAre(common));
  EXPECT_EQ(Asked().num, "140");
}

using FeedingQuestionPopup = MirrorTest;

TEST_F(FeedingQuestionPopup, TakingEquipmentOffIsOfferedOnlyToWhoCanPay) {
  for (const int gold : {1199, 1200}) {
    Me().gold = gold;
    Windows().OpenSingleEnforceWindow(EnforceWindowPage::HeroEquiReplaceWindow,
                                      WarningHeroEquiReplaceWindowArg{.num = "1200"});
    EXPECT_EQ(Find("HeroEquiReplaceWindow", "uninstall").Enabled(), gold == 1200);
  }
}

}  // namespace
}  // namespace vextor
