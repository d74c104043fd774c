#include "framework/script/ScriptSystem.h"
#include "game/bag/BagExtension.h"
#include "game/bag/BagTables.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/CountStepper.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using CountsAndPrices = MirrorTest;

TEST_F(CountsAndPrices, AStepperKeepsToItsLimitsAndSaysWhenItRefuses) {
  const Node panel = Node::Create("PublicUI", "Stepper");
  CountStepper stepper;
  std::string heard;
  stepper.Bind(panel, "count");
  stepper.changed = [&] { heard += panel["count"].Text(); };
  stepper.refused = [&](CountStepper::Step step) { heard += step == CountStepper::Step::More ? "+" : "-"; };

  stepper.Reset(1, 5);
  for (const char* button : {"reduceButton", "addButton", "MaxButton", "MaxButton", "addButton", "reduceButton"})
    panel[button].Fire();
  EXPECT_EQ(heard, "-25++4");

  stepper.Reset(1, 0, 7);  // not even one can be paid for
  panel["MaxButton"].Fire();
  EXPECT_EQ(stepper.Count(), 1);
  EXPECT_EQ(heard.back(), '+');
}

TEST_F(CountsAndPrices, LabelsCompareWithTheBagAndShowDiscounts) {
  Me().gold = 3'000'000'000;
  auto& cost = Widget::Create<ResourcesComponent>();
  cost.InitCompared(CommonEnum::GoldId, 3'000'000'001);
  EXPECT_EQ(cost.ui["title"].Text(), "3000000001");
  EXPECT_EQ(cost.ui["title"].Tint(), Color::Rgb(0xFF0000));
  EXPECT_THAT(cost.ui["icon"].Icon(), testing::EndsWith("PublicUI/Gold"));
  cost.InitCompared(CommonEnum::GoldId, 3'000'000'000);
  EXPECT_EQ(cost.ui["title"].Tint(), Color());

  auto& price = Node::Create("CommonTools", "Price").As<ShopResComponent>();
  const auto shown = [&] { return Format("{0} {1}", price.ui.Page("type"), price.ui["presentPrice"].Text()); };
  price.Init(CommonEnum::GoldId, 100, 80);
  EXPECT_EQ(shown(), "1 80");
  EXPECT_EQ(price.ui["customaryPrice"].Text(), "100");
  price.Init(CommonEnum::GoldId, 100, 0);
  EXPECT_EQ(shown(), "0 100");
}

TEST_F(CountsAndPrices, ScriptsFillBarsAndLabelsUntilTheirNodesAreGone) {
  Me().gold = 70;
  EXPECT_TRUE(Scripts().state.Run(R"(
    local node, label = Node.Create("ui://CommonTools/ResourceBar"), Node.Create("ui://CommonTools/ResourcesComponent")
    local bar = node:AsResourceBar()
    bar:Add(15000000)
    bar:Add(15000000, false, 99)
    assert(node:Child("resourceComponentList/0/buyButton"):Shown() and not node:Child("resourceComponentList/1/buyButton"):Shown())
    assert(node:Child("resourceComponentList/1"):Text() == "70/99")
    label:AsResourcesComponent():Init(15000000)
    assert(label:Text() == "70")
    node:Dispose()
    assert(not pcall(bar.Clear, bar)))"));
}

TEST_F(CountsAndPrices, TheNextStepOfABagEndsAtTheMaximumAndPastTheRows) {
  const LoadedTable<BagExtendDataSet> steps(R"({"BagExtendList": [
    {"id": 1, "bag_type": 2, "bag_cost": 1, "max_level": 9},
    {"id": 2, "bag_type": 1, "bag_cost": 100, "bag_extend": 70, "max_level": 3},
    {"id": 3, "bag_type": 1, "min": 1, "max": 5, "bag_cost": 200, "bag_extend": 80, "max_level": 3}]})");
  for (const auto& [bought, price] : {std::pair{0, 100}, {1, 200}, {2, 200}, {3, 0}, {6, 0}}) {
    Me().herobag_extendtimes = bought;
    const BagStep step = NextBagStep(HERO_BAG);
    EXPECT_EQ(step.next ? step.next->bag_cost : 0, price) << bought;
    EXPECT_EQ(step.mostExtensions, 3);
  }
  EXPECT_EQ(NextBagStep(EQUIP_BAG).next, nullptr);
}

}  // namespace
}  // namespace vextor
