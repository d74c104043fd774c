#include "engine/scene/Figure.h"
#include "tests/engine/ui/UiTest.h"

namespace vextor {
namespace {

class WireframeTest : public UiTest {
 protected:
  ItemWindow window{"Page", "Page"};
  Node ui = window.ui;
};

TEST_F(WireframeTest, ACrowdedWindowHasNoOverlapAndEveryButtonCanBeTapped) {
  std::vector<Node> buttons{window.pane["bgBlack"], ui["mask"].FullScreen(), ui["panel"], ui["panel/inner/ok"]};
  for (const Node& node : ui.Family("button{0}", 60)) buttons.push_back(node.Text("Go"));
  for (const Node& node : ui.Family("text{0}", 50)) node.Text(std::string(node.Place() * 2 % 90, 'w'));
  for (const Node& node : ui.Family("icon{0}", 20)) node.Icon("Icons", "sword");
  ui["hero"].Host(std::make_shared<Figure>("nobody")).Scale({-60, 60});
  ui["exp"].Value(3, 10);
  ui["list"].Rows(40, [&](int i, Node row) {
    row.Page("state", i % 2)["name"].Text(i);
    buttons.push_back(row["get"]);
  });
  buttons.push_back(ui.Put(Node::Create("Test", "Extra")));

  size_t tapped = 0;
  for (size_t i = 0; i < buttons.size(); ++i) buttons[i].Click([&tapped, i] { tapped = i; });
  for (size_t i = buttons.size(); i-- > 0;) {
    ASSERT_EQ(Tap(buttons[i]), "");
    ASSERT_EQ(tapped, i);
  }
  std::vector<Rect> cells;
  for (const Node& child : ui.Children()) {
    const Rect cell = child.Bounds();
    EXPECT_FALSE(cell.Empty());
    EXPECT_TRUE(Stage::Root().Bounds().Contains(cell.Position()) &&
                Stage::Root().Bounds().Contains(cell.Position() + cell.Size()));
    EXPECT_TRUE(std::ranges::all_of(cells, [&](Rect other) { return cell.Intersection(other).Empty(); }))
        << child.OwnName();
    cells.push_back(cell);
  }
}

TEST_F(WireframeTest, FindDoesNotInventAndAPlacedNodeStaysWhereItIsPut) {
  EXPECT_FALSE(ui.Find("piece"));
  const Node piece = ui["piece"].Position({7, 9});
  ui.Family("block{0}", 12);
  EXPECT_EQ(ui.Find("piece"), piece);
  EXPECT_EQ(piece.Position(), (Vec2{7, 9}));
  EXPECT_NE(ui["block1"].Position(), ui["block2"].Position());
}

TEST_F(WireframeTest, AHitAreaInTheMeasuresOfItsFrameCoversJustThat) {
  const Node frame = ui.Family("frame{0}", 300)[150];
  const Rect before = frame.Bounds();
  ASSERT_LT(before.width, frame.Size().x) << "so many cells have to shrink";
  const Node area = ui.Put(Node::Create("Test", "HitArea").Position(frame.Position()).Size(frame.Size()));
  ui.Put(Node::Create("Test", "FlyingCoin")).Position({1, 1});
  EXPECT_EQ(frame.Bounds(), before);
  EXPECT_EQ(area.Bounds(), before);
}

TEST_F(WireframeTest, InventedTransitionsLastAMomentAndEndOnce) {
  std::vector<double> ends;
  Lifetime life;
  life.Run([&]() -> Routine {
    ui.Lasts("toast", 1.5f).Play("open", [&] { ends.push_back(Time::Now()); });
    co_await Played(ui, "toast");
    ends.push_back(Time::Now());
  });
  EXPECT_TRUE(ends.empty());
  Advance(5);
  EXPECT_THAT(ends, testing::ElementsAre(testing::DoubleNear(0.3, 0.04), testing::DoubleNear(1.5, 0.04)));
}

TEST_F(WireframeTest, HintsStandInForWhatALayoutWouldKnow) {
  ui.Pages("page", {"bag", "skill"}).Tab("btnSkill", "page", "skill").Only("page", "bag", {"items"});
  ui["filter"].Preset({"All", "6", "5"}).Preset({"All", "6", "5"});
  EXPECT_EQ(ui["filter"].Count(), 3);
  EXPECT_TRUE(ui["items"].OnScreen());

  EXPECT_EQ(Tap(ui["btnSkill"]), "");
  EXPECT_EQ(ui.Page("page"), 1);
  EXPECT_FALSE(ui["items"].OnScreen());
}

TEST_F(WireframeTest, AButtonWhoseSelectionMattersBecomesACheckBox) {
  std::vector<bool> seen;
  ui["read"].Click([&] { seen.push_back(ui["read"].Selected()); });
  ui["silent"].Select(false);
  ui["watched"].On(NodeEvent::Change, [&] { seen.push_back(ui["watched"].Selected()); });
  for (const char* name : {"read", "read", "silent", "watched"}) EXPECT_EQ(Tap(ui[name]), "");
  EXPECT_THAT(seen, testing::ElementsAre(true, false, true));
  EXPECT_TRUE(ui["silent"].Selected());
}

TEST_F(WireframeTest, ADialogCoversThePageButAToastDoesNot) {
  const Node button = ui["go"].Click([] {});
  const ItemWindow above("Toast");
  above.ui["text"].Text("Saved");
  EXPECT_EQ(Tap(button), "");
  above.ui["ok"].Click([] {});
  EXPECT_THAT(Tap(button), testing::StartsWith("Page/Page/go is covered by Toast"));
}

TEST_F(WireframeTest, ARightClickOnAChipTurnsItsPage) {
  const Node box = ui["b"].Pages("type", {"bag", "skill", "star"}).Page("state", 0);
  const Vec2 onFirstChip = box.ToRoot({40, 9});
  Input::Instance().Tap(onFirstChip);
  RightClick(box.Bounds().Center());
  for (const char* page : {"bag", "skill", "star", "bag"}) {
    EXPECT_EQ(box.PageName("type"), page);
    RightClick(onFirstChip);
  }
  EXPECT_EQ(box.Page("state"), 0);
}

}  // namespace
}  // namespace vextor
