#include "framework/tables/ConstantTables.h"
#include "game/bag/BagExtension.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBagData.h"
#include "game/rewards/BagRoom.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

constexpr int heroCard = 40'002'001, pieceCard = 50'000'001, randomPiece = 63'000'001, drawTicket = 20'000'001;
constexpr int heroBox = 60'000'001, pieceBox = 60'000'002, mixedBox = 60'000'003;

class FullBags : public MirrorTest {
 protected:
  static void Fill(BagList bags) {
    Mirror<ServerHeroData>() = {};
    Mirror<ServerBagData>().InitDataFromServer({});
    for (int guid = 1; guid < ServerBagData::GetCurHeroBagCount() + bags[0]; ++guid)
      Mirror<ServerHeroData>().UpdataNormalHero({.guid = guid});
    for (int guid = 1; guid < ServerBagData::GetCurEquipBagCount() + bags[1]; ++guid)
      Mirror<ServerBagData>().UpdateEquip({.guid = guid});
  }

  LoadedTable<DropDataSet> boxes{R"({"dropBoxlist": [{"id": 60000001, "equiphero": "hero"},
      {"id": 60000002, "equiphero": "equip"}, {"id": 60000003, "equiphero": "equip,hero"}]})"};
};

TEST_F(FullBags, OnlyRewardsThatWouldGoIntoAFullBagMeetIt) {
  const struct {
    BagList full;
    std::vector<BoxShowItem> rewards;
    BagList met;
  } cases[] = {
      {{false, false}, {{heroCard}, {pieceCard}}, {false, false}},
      {{true, false}, {{heroCard}, {pieceCard}}, {true, false}},
      {{true, true}, {{drawTicket}}, {false, false}},
      {{true, true}, {{heroBox}, {drawTicket}, {pieceBox}}, {true, true}},
      {{true, true}, {{mixedBox}}, {true, false}},
      {{false, true}, {{mixedBox}}, {false, true}},
      {{false, true}, {{randomPiece}}, {false, true}},
  };
  for (const auto& [full, rewards, met] : cases) {
    Fill(full);
    EXPECT_EQ(CheckHeroBagAndEquipBag(), full);
    EXPECT_EQ(CheckBagListForReward(rewards), met) << rewards[0].showItem;
  }
  EXPECT_EQ(AskScript("return mirror:CheckHeroBagAndEquipBag()[2] and mirror:CheckHeroBagAndEquipBag({{showItem = "
                      "50000001}}, false)[2]"),
            "true");
}

/// Stands in for the popup, and keeps what it was opened with.
struct BagWarning : EnforceWindow {
  void SetData(const EventArgs& args) override { asked.push_back(*args.As<WarningHeroEquiBagExtendWindowArg>()); }
  static inline std::vector<WarningHeroEquiBagExtendWindowArg> asked;
};

TEST_F(FullBags, EachIsOfferedOnceAndExtendingDropsTheAction) {
  world.client.Popup(EnforceWindowPage::HeroEquiBagExtendWindow, Make<BagWarning>);
  auto& asked = BagWarning::asked = {};
  int started = 0;
  CheckBagList({true, true}, [&] { ++started; });
  Action(asked.at(0).calls.confirmCall)();
  ASSERT_EQ(asked.size(), 2u);
  EXPECT_EQ(asked[0].bagType, HERO_BAG);
  EXPECT_EQ(asked[1].bagType, EQUIP_BAG);

  asked[1].calls.cancelCall();
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::BagextensionWindow));
  EXPECT_EQ(started, 0);
  asked[1].calls.confirmCall();
  EXPECT_EQ(started, 1);
}

}  // namespace
}  // namespace vextor
