#include <boost/json/value.hpp>

#include "engine/Json.h"
#include "engine/ui/Contract.h"
#include "engine/ui/IfAny.h"
#include "tests/engine/ui/UiTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

using LayoutTest = UiTest;

TEST_F(LayoutTest, BuildsInstancesFromTheThemeAndOtherPackages) {
  Ship("UIRes/theme.json",
       R"({"colors": {"gold": "#FFCC00"}, "styles": {"text": {"color": "#808080"}, "rich": {"color": "gold/0.5"}}})");
  Ship("UIRes/texts.json", R"({"买": {"tw": "買", "kr": "사기"}, "好": {"kr": "좋아요"}})");
  Ship("Elsewhere/package.json", R"({"items": {"Button": {"kind": "button", "size": [100, 40], "children": [
      {"name": "title", "text": "?"}, {"name": "dot", "at": [90, 0], "size": [10, 10], "anchor": "right"}]}}})");
  ShipItems(R"("Page": {"size": [400, 300], "children": [{"kind": "group", "name": "foot", "children": [
      {"name": "plain", "is": "Common/Button", "text": {"cn": "好", "kr": "네"}, "set": {"dot": {"shown": false}}},
      {"name": "wide", "is": "Common/Button", "size": [200, 40], "style": "rich", "text": "买"}]}]})");
  ASSERT_TRUE(Packages::Instance().Add("Common", "Elsewhere"));
  Packages::Instance().language = "kr";

  const Node page = Node::Create("Test", "Page");

  EXPECT_EQ(page.Find("plain/title").Text(), "네");
  EXPECT_EQ(page.Find("wide").Text(), "사기");
  EXPECT_EQ(page["plain"].Tint(), Color::Rgb(0x808080));
  EXPECT_EQ(page["wide/title"].Tint(), Color::Rgb(0xFFCC00, 0.5f));
  EXPECT_EQ(page["wide/title"].Size(), (Vec2{200, 40}));
  EXPECT_EQ(page["wide/dot"].Position(), (Vec2{190, 0}));
  EXPECT_FALSE(page["plain/dot"].Shown());

  Packages::Instance().Remove("Common");
  EXPECT_FALSE(Node::Create("Common", "Button").Supplied());
  EXPECT_THAT(log.complaints, ElementsAre());
}

TEST_F(LayoutTest, WhatNamesNobodyIsSaid) {
  ShipItems(R"("A": {"controllers": {"state": ["shut", "open"]}, "page": {"state": "ajar"},
                     "transitions": {"rise": [{"node": "lid", "alpha": [0, 1]}]}})");
  ASSERT_TRUE(Packages::Instance().Add("Test", "UIRes/Test"));
  Node::Create("Test", "A");
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("transition rise has no node lid"), HasSubstr("no page ajar")));
}

TEST_F(LayoutTest, AMistakeNamesItsPlace) {
  const std::pair<std::string, std::string> cases[] = {
      {R"({"children": [{}, {"colour": "#FFFFFF"}]})", "items.A.children[1].colour: unknown key"},
      {R"({"fill": ["#000000", "mauve"]})", "items.A.fill[1]: not a colour: mauve"},
      {R"({"style": "grand"})", "the theme has no style grand"},
      {R"({"anchor": "top lefft"})", "items.A.anchor: unknown word \"lefft\""},
      {R"({"when": "open"})", "items.A.when: a condition"},
      {R"({"size": "big"})", "items.A.size"},
      {R"({"transitions": {"open": [{"alfa": [0, 1]}]}})", "alfa"},
      {"{", "line 1"},
  };
  for (const auto& [item, reason] : cases) {
    ShipItems(R"("A": )" + item);
    const Result<> added = Packages::Instance().Add("Test", "UIRes/Test");
    ASSERT_FALSE(added) << item;
    EXPECT_THAT(added.error().reason, HasSubstr(reason));
    EXPECT_FALSE(Node::Create("Test", "A").Supplied());
  }
}

TEST_F(LayoutTest, AnItemThatContainsItselfEndsInAWireframe) {
  ShipItems(R"("A": {"children": [{"name": "again", "is": "A"}]})");
  EXPECT_FALSE(Node::Create("Test", "A")["again"].Supplied());
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("Test/A contains itself")));
}

TEST_F(LayoutTest, APackageMayLeaveOutWhatAWireframeShows) {
  ShipItems(R"("Page": {"size": [1280, 720], "children": [{"name": "title", "text": ""}]})");
  const ItemWindow supplied("Page"), wireframe("Other");
  EXPECT_TRUE(IfAny(supplied.ui, "title"));
  EXPECT_FALSE(IfAny(supplied.ui, "rewards/list"));
  EXPECT_TRUE(IfAny(wireframe.ui, "rewards/list"));
}

TEST_F(LayoutTest, AnchorsFollowTheEdgesOfAnyScreen) {
  ShipItems(R"("Page": {"size": [1280, 720], "children": [{"name": "view", "children": [
      {"name": "ground", "anchor": "fill"},
      {"name": "back", "at": [10, 10], "size": [50, 50], "anchor": "top left"},
      {"name": "go", "at": [1180, 620], "size": [100, 100], "anchor": "bottom right"},
      {"name": "logo", "at": [540, 310], "size": [200, 100]}]}]})");
  const ItemWindow centred("Page", "view"), stretched("Page", "view");
  stretched.pane.FullScreen();

  const std::pair<Vec2, Vec2> screens[] = {
      {{2400, 1080}, {1600, 720}}, {{1024, 768}, {1280, 960}}, {{1280, 720}, {1280, 720}}};
  for (const auto& [pixels, units] : screens) {
    Display::Instance().SetResolution(pixels);
    const ItemWindow fresh("Page", "view");
    for (const Node& ui : {centred.ui, stretched.ui, fresh.ui}) {
      EXPECT_EQ(ui["ground"].Bounds(), (Rect{0, 0, units.x, units.y}));
      EXPECT_EQ(ui["back"].ToRoot(), (Vec2{10, 10}));
      EXPECT_EQ(ui["go"].ToRoot({100, 100}), units);
      EXPECT_EQ(ui["logo"].Bounds().Center(), units / 2);
    }
    EXPECT_EQ(Tap(fresh.ui["go"].Click([] {})), "");
  }
}

TEST_F(LayoutTest, PagesShowRestyleAndSelect) {
  ShipItems(R"("Icon": {"size": [50, 50], "controllers": {"type": ["x", "y"]}},
    "Page": {"size": [1280, 720], "controllers": {"type": ["bag", "skill", "lore"]}, "children": [
      {"name": "tab", "size": [100, 50], "tab": "type=skill", "children": [{"name": "glow", "when": "selected"}]},
      {"name": "icon", "is": "Icon", "at": [0, 300], "when": "type=skill,2"},
      {"name": "name", "text": "plain", "at": [5, 100], "on": {"type=skill": {"text": "keen", "at": [9, 100], "color": "#FF0000"}}}]})");
  const ItemWindow window("Page");
  const Node ui = window.ui;
  std::vector<std::string> turns;
  ui.OnPage("type", [&] { turns.push_back(ui.PageName("type")); });
  EXPECT_FALSE(ui["icon"].OnScreen());

  EXPECT_EQ(Tap(ui["tab"]), "");
  EXPECT_TRUE(ui["icon"].OnScreen() && ui["tab/glow"].OnScreen() && ui["tab"].Selected());
  EXPECT_EQ(ui["name"].Text(), "keen");
  EXPECT_EQ(ui["name"].Position().x, 9);

  ui.Page("type", 2).Page("type", "lore");
  EXPECT_TRUE(ui["icon"].OnScreen());
  EXPECT_FALSE(ui["tab/glow"].OnScreen() || ui["tab"].Selected() || ui.HasPage("type", "other"));
  EXPECT_EQ(ui["name"].Text(), "plain");
  EXPECT_EQ(ui["name"].Tint(), Color{});
  EXPECT_EQ(ui["name"].Position().x, 5);
  EXPECT_THAT(turns, ElementsAre("skill", "lore"));
}

TEST_F(LayoutTest, TransitionsRunTheirStepsInOrderAndReportOnce) {
  ShipItems(R"("Box": {"children": [{"name": "a", "at": [10, 0]}], "transitions": {"open": [
      {"node": "a", "start": 0.5, "time": 0.5, "alpha": [1, 0.25]},
      {"node": "a", "time": 0.5, "ease": "Linear", "alpha": [0, 1], "move": [[100, 0], [0, 0]]}]}})");
  const Node box = Node::Create("Test", "Box"), a = box["a"];
  Loop::Instance().timeScale = 0;
  int ends = 0;

  box.Play("open", [&] { ++ends; });
  EXPECT_EQ(a.Alpha(), 0);
  Advance(0.25);
  EXPECT_NEAR(a.Alpha(), 0.5f, 0.04f);
  EXPECT_NEAR(a.ToRoot().x, 60, 4);
  EXPECT_NEAR(box.PlayLeft(), 0.75f, 0.02f);
  Advance(2);
  EXPECT_EQ(a.Alpha(), 0.25f);

  box.Play("open", [&] { ++ends; }).Skip("open");
  EXPECT_EQ(a.ToRoot().x, 10);
  EXPECT_EQ(box.Rewind("open")["a"].Alpha(), 0);
  Advance(2);
  EXPECT_EQ(ends, 1);
}

TEST_F(LayoutTest, BarsAndSlidersFollowTheirValue) {
  ShipItems(
      R"("Page": {"size": [1280, 720], "children": [{"name": "volume", "kind": "slider", "at": [100, 100], "size": [220, 20],
      "format": "{0}/{1}", "children": [{"name": "bar", "at": [10, 0], "size": [200, 20]}, {"name": "title", "text": ""}]}]})");
  const ItemWindow window("Page");
  const Node slider = window.ui["volume"].Value(30, 20);
  Frame();
  EXPECT_EQ(slider["bar"].Size().x, 200);

  int changes = 0;
  slider.On(NodeEvent::Change, [&] { ++changes; });
  Drag({300, 110}, {160, 400});
  Frame();
  EXPECT_EQ(slider.Text(), "5/20");
  EXPECT_EQ(slider["bar"].Size().x, 50);
  EXPECT_GT(changes, 1);
}

TEST_F(LayoutTest, ATextOnABarStaysUntilTheNextValue) {
  ShipItems(R"("Bar": {"kind": "bar", "format": "{0}/{1}", "children": [{"name": "title", "text": ""}]})");
  const Node bar = Stage::Root().Put(Node::Create("Test", "Bar"));
  const auto words = [&] {
    Frame();
    return bar.Text();
  };
  bar.Value(3, 10);
  EXPECT_EQ(words(), "3/10");
  bar.Value(10, 10)["title"].Text("full");
  EXPECT_EQ(words(), "full");
  bar.Max(20).ValueTo(20, 0.5f);
  Advance(1);
  EXPECT_EQ(words(), "full") << "while the bar moves on";
  bar.Value(4);
  EXPECT_EQ(words(), "4/20");
}

TEST_F(LayoutTest, AGrowingTextPushesItsNeighboursAndCanBeTypedOut) {
  ShipItems(R"("Page": {"size": [100, 500], "flow": "column", "children": [
      {"name": "line", "size": [100, 10], "text": "", "fontSize": 20, "overflow": "grow"}, {"name": "next", "size": [9, 9]}]})");
  const Node page = Node::Create("Test", "Page"), line = page["line"];
  const float oneLine = line.Text("一二").Size().y;

  line.Text("[color=#FF0000]一二三四五[/color]六七");
  EXPECT_NEAR(page["next"].Position().y, 2 * oneLine, 1);
  EXPECT_TRUE(line.Reveal(6));
  EXPECT_FALSE(line.Reveal(7));
}

TEST_F(LayoutTest, ATextThatHugsItsWordsLetsTheNextNodeStandBehindThemUpToItsWidth) {
  ShipItems(R"("Page": {"size": [500, 40], "flow": "row", "gap": 10, "children": [
      {"name": "title", "size": [100, 40], "text": "一", "fontSize": 20, "overflow": "hug"}, {"name": "help", "size": [40, 40]}]})");
  const Node page = Stage::Root().Put(Node::Create("Test", "Page")), title = page["title"];
  const auto behind = [&](std::string_view words) {
    title.Text(words);
    Frame();
    return page["help"].Position().x - 10;
  };
  const float one = behind("一");
  EXPECT_NEAR(behind("一二三"), 3 * one, 2);
  EXPECT_NEAR(behind("一二三四五六七八九十"), 100, 2) << "it shrinks before it grows beyond its width";
  EXPECT_NEAR(behind("一"), one, 1);
}

TEST_F(LayoutTest, TheContractTellsWhatWasAskedAndWhatIsLacking) {
  ShipItems(
      R"("Page": {"size": [1280, 720], "controllers": {"state": ["a"]}, "omit": ["debug"], "children": [{"name": "title", "text": ""}]})");
  Contract contract;
  const ItemWindow supplied("Page"), wireframe("Other");
  supplied.ui.Page("state", "b").Play("open")["title"].Text("hello");
  supplied.ui["debug/fps"].Text(60);
  supplied.ui["forgotten"].Click([] {});
  wireframe.ui["list"].Add().Page("state", "new")["name"].Text("x");

  EXPECT_THAT(contract.Gaps(), ElementsAre("Test/Page: no page state=b", "Test/Page: no transition open",
                                           "Test/Page forgotten: not in the layout"));
  EXPECT_FALSE(supplied.ui["debug"].OnScreen());
  EXPECT_THAT(contract.items["Test/Other"]["list/*/name"].kinds, ElementsAre("Text"));
  EXPECT_THAT(contract.ToJson(), HasSubstr(R"("list/*": {"supplied":false,"controllers":{"state":["new"]}})"));
  EXPECT_TRUE(ParseJson(contract.ToJson()));
}

}  // namespace
}  // namespace vextor
