#include "engine/draw/Canvas.h"
#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "tests/engine/ui/UiTest.h"

namespace vextor {
namespace {

class PainterTest : public UiTest {
 protected:
  static ItemWindow Open() {
    Display::Instance().SetResolution({800, 360});
    Ship(
        "UIRes/Test/dot.svg",
        R"(<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8" fill="#00F"/></svg>)");
    ShipItems(R"("Row": {"size": [200, 60], "fill": "#336633", "radius": 9, "text": ""},
      "Page": {"size": [1280, 720], "children": [
        {"name": "card", "kind": "button", "at": [100, 100], "size": [300, 200], "fill": "#FF0000", "shadow": ["#FFFFFF", 12, 6], "children": [
          {"name": "title", "text": "Card"}, {"name": "icon", "at": [250, 150], "size": [100, 100], "picture": "dot"}]},
        {"name": "list", "at": [600, 100], "size": [200, 300], "row": "Row", "gap": 4, "text": "Nobody"}]})");
    return ItemWindow("Page");
  }

  Display& display = Display::Instance();
  ItemWindow window = Open();
  Node card = window.ui["card"], list = window.ui["list"];
};

TEST_F(PainterTest, PaintsTheLayoutInTheMiddleOfTheScreen) {
  const auto at = [&](Vec2 point) { return display.Screen().At((point.x + 160) / 2, point.y / 2); };
  EXPECT_EQ(at({300, 120}), Color::Rgb(0xFF0000));
  EXPECT_EQ(at({380, 280}), Color::Rgb(0x0000FF));
  card["icon"].Value(0.2);
  EXPECT_EQ(at({380, 280}), Color::Rgb(0xFF0000));
}

TEST_F(PainterTest, ATextShowsThePicturesThatItNames) {
  const float plainWidth = card.Text("ab").TextSize().x;
  const auto bluePixels = [&] {
    const Bitmap& screen = display.Screen();
    return std::count(screen.Row(0), screen.Row(screen.Height()), 0xFF0000FF);
  };
  card["icon"].Hide();
  EXPECT_EQ(bluePixels(), 0);
  EXPECT_FLOAT_EQ(card.Text("a[img]ui://Test/dot[/img]b").TextSize().x, plainWidth + 8);
  EXPECT_EQ(bluePixels(), 4 * 4);
}

TEST_F(PainterTest, AListSaysItsTextOnceItIsGivenNoRows) {
  const Bitmap silent = list.Photograph();
  const Bitmap speaking = list.Rows(0, {}).Photograph();
  EXPECT_FALSE(speaking == silent);
  list.Add().Hide();
  EXPECT_TRUE(list.Photograph() == silent);
  list.VirtualRows(0, {});
  EXPECT_TRUE(list.Photograph() == speaking);
  list.Clear();  // what it holds is not known yet
  EXPECT_TRUE(list.Photograph() == silent);
}

TEST_F(PainterTest, RepaintingWhatChangedGivesTheSamePictureAsRepaintingAll) {
  const Node ui = window.ui;
  card.Click([] {});
  const std::pair<std::string, Action> changes[] = {
      {"move",
       [&] {
         card.Position({140, 60});
       }},
      {"text", [&] { card.Text("A much longer title"); }},
      {"child of a hidden node",
       [&] {
         card.Hide(), display.Screen(), card["icon"].Position({-80, 0}), card.Show();
       }},
      {"press",
       [&] {
         Finger(PointerPhase::Down, {250, 60});
       }},
      {"change while pressed", [&] { card["icon"].Alpha(0.5f); }},
      {"release",
       [&] {
         Finger(PointerPhase::Up, {250, 60});
       }},
      {"turn",
       [&] {
         card.Turn(20).Scale({0.5f, 0.5f});
       }},
      {"dispose", [&] { card["icon"].Dispose(); }},
      {"fade out", [&] { card.Alpha(0); }},
      {"rows", [&] { list.VirtualRows(30, [](int i, Node row) { row.Text(i); }); }},
      {"scroll",
       [&] {
         list.ScrollOffset({0, 100});
       }},
      {"fewer rows", [&] { list.Rows(8, [](int i, Node row) { row.Text(-i); }); }},
      {"a row out of view", [&] { list.Add(); }},
      {"clear", [&] { list.Clear(); }},
      {"wireframe", [&] { ui["extra/hero"].Host(std::make_shared<Figure>("nobody")); }},
      {"wireframe grows", [&] { ui["extra"].Page("type", "rare").Text("More"); }},
      {"wireframe's page", [&] { ui["extra"].Page("type", "common"); }},
      {"low wireframe",
       [&] {
         ui["extra/bar"].Size({200, 10}).Value(0.9);
       }},
      {"wireframe's rows",
       [&] {
         ui["extra/tabs"].Preset({"a", "b"});
       }},
      {"rows become tappable", [&] { ui["extra/tabs"].Pick([](int) {}); }},
      {"blur", [&] { stage.Blur(3); }},
      {"hide", [&] { window.Hide(); }},
  };
  for (const auto& [name, change] : changes) {
    const Bitmap before = display.Screen();
    change();
    Frame();
    const Bitmap patched = display.Screen();
    display.Invalidate();
    EXPECT_TRUE(patched == display.Screen()) << name;
    EXPECT_FALSE(patched == before) << name;
  }
}

TEST_F(PainterTest, PaintsNothingUnaskedAndOnlyWhereSomethingChanged) {
  int paintings = 0;
  bool listRepainted = false;
  const Subscription watch = display.OnPaint(DisplayLayer::Overlay, [&](const Canvas& canvas) {
    ++paintings;
    listRepainted |= canvas.Shows({380, 50, 100, 150});
  });
  display.Screen();
  paintings = 0;
  listRepainted = false;

  card.Text("Card").Alpha(1).Show();
  display.Screen();
  card.Text("Other");
  Advance(1);
  EXPECT_EQ(paintings, 0);

  display.Screen();
  EXPECT_GT(paintings, 0);
  EXPECT_FALSE(listRepainted);
}

TEST_F(PainterTest, TheLastPictureStaysUntilAnotherWindowShows) {
  Scene::MainCamera().active = false;
  const Bitmap before = display.Screen();
  window.Hide();
  EXPECT_TRUE(display.Screen() == before);
  display.SetResolution({400, 180});
  EXPECT_TRUE(display.Screen() == before) << "it is stretched over the resized window";
  const ItemWindow next("Row");
  const Bitmap after = display.Screen();
  EXPECT_EQ(after.Size(), display.Size());
  display.Invalidate();
  EXPECT_TRUE(after == display.Screen()) << "nothing of the old one is left";
  EXPECT_FALSE(after == before);
}

}  // namespace
}  // namespace vextor
