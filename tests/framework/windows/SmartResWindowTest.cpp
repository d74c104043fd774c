#include "engine/device/Display.h"
#include "engine/ui/Packages.h"
#include "framework/windows/ScreenFit.h"
#include "framework/windows/WindowTargets.h"
#include "tests/framework/windows/WindowsTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr auto mail = EnforceWindowPage::MailWindow;
constexpr auto anEvent = MessageDefine::ShowCountDown, anotherEvent = MessageDefine::HideCountDown;

using AWindow = WindowsTest;

TEST_F(AWindow, ListensWhileShownOrWhileOpenAndNeverTwice) {
  Enter(WindowPage::MainCityWindow);
  Page& shop = Enter(WindowPage::ShopWindow);
  std::string heard;
  shop.Listen(anEvent, [&] { heard += "replaced "; });
  shop.Listen(anEvent, [&] { heard += "shown "; });
  shop.ListenWhileOpen(anotherEvent, [&] { heard += "open "; });
  const auto hears = [&] {
    InvokeEvent(anEvent);
    InvokeEvent(anotherEvent);
    return std::exchange(heard, "");
  };

  EXPECT_EQ(hears(), "shown open ");
  Enter(WindowPage::ArenaWindow);
  EXPECT_EQ(hears(), "open ");
  Windows().OnClickMachineBack();
  EXPECT_EQ(hears(), "shown open ");
  Windows().OnClickMachineBack();
  EXPECT_EQ(hears(), "");
  Enter(WindowPage::ShopWindow);
  EXPECT_EQ(hears(), "shown open ");
}

TEST_F(AWindow, TakesWhatIsUnderWayWithItWhenDisposed) {
  Popup& popup = Open(mail);
  int calls = 0;
  const Action count = [&] { ++calls; };
  for (Lifetime* lifetime : {&popup.whileShown, &popup.whileOpen, &popup.life}) lifetime->After(0.2, count);
  popup.ui["a"].Fade(0, 0.2f).Then(count);
  popup.ui.Play("open", count);
  popup.Listen(anEvent, count);
  popup.OpenAnim();
  PostEvent(anEvent);

  Windows().ClearAllUI();
  Advance(1);
  EXPECT_EQ(calls, 0);
}

TEST_F(AWindow, MayEndItselfFromAnywhere) {
  const std::map<std::string, std::function<void(Popup&, Action)>> places{
      {"click", [](Popup& popup, Action end) { popup.ui["button"].Click(end).Press(); }},
      {"routine", [](Popup& popup, Action end) { popup.whileShown.After(0.1, end); }},
      {"tween", [](Popup& popup, Action end) { popup.ui["a"].Fade(0, 0.1f).Then(end); }},
      {"transition", [](Popup& popup, Action end) { popup.ui.Play("open", end); }},
      {"event", [](Popup& popup, Action end) { popup.Listen(anEvent, end), PostEvent(anEvent); }},
  };
  const std::map<std::string, std::function<void(Popup&)>> ways{
      {"close", [](Popup& popup) { popup.Close(), popup.Close(); }},
      {"dispose", [](Popup& popup) { popup.Dispose(), popup.Close(); }},
      {"clear", [](Popup&) { Windows().ClearAllUI(); }},
  };
  for (const auto& [place, arrange] : places) {
    for (const auto& way : ways) {
      Popup& popup = Open(mail);
      std::string afterwards;
      arrange(popup, [&] {
        way.second(popup);
        popup.ui["title"].Text("still here");
        afterwards = popup.Name();
      });
      Advance(1);
      EXPECT_EQ(afterwards, "MailWindow") << place << ", " << way.first;
      EXPECT_THAT(Showing(), IsEmpty()) << place << ", " << way.first;
      Windows().FreeRecycle();
    }
  }
}

TEST_F(AWindow, MayLeaveWhileItIsBeingOpened) {
  struct Shy : Popup {
    using Popup::Popup;
    void OnShown() override { Close(); }
  };
  struct Detour : Page {
    using Page::Page;
    void AfterInitEnd() override { Windows().GoToPage(WindowPage::ArenaWindow, {}, History::Restart); }
  };
  client.Popup(mail, [this] { return std::make_shared<Shy>(journal); });
  client.Page(WindowPage::ShopWindow, [this] { return std::make_shared<Detour>(journal); });

  Open(mail);
  EXPECT_THAT(Happened(), ElementsAre("MailWindow OnInit", "MailWindow OnHide"));
  Enter(WindowPage::ShopWindow);
  EXPECT_THAT(Showing(), ElementsAre("ArenaWindow"));
}

TEST_F(AWindow, KeepsItsPackageUntilItsLastUserIsDisposedAndPrefersTheEditions) {
  Ship("UIRes/Probe/package.json", R"({"items": {"Probe": {"children": [{"name": "a", "text": "common"}]}}})");
  Ship("UIRes/Subdir_CN/Probe/package.json", R"({"items": {"Probe": {"children": [{"name": "a", "text": "own"}]}}})");
  Popup& first = Open(mail);
  Popup& second = Open(mail);
  EXPECT_EQ(first.ui["a"].Text(), "own");

  first.Dispose();
  second.Close();
  EXPECT_TRUE(Packages::Instance().Has("Probe"));
  Windows().FreeRecycle();
  EXPECT_FALSE(Packages::Instance().Has("Probe"));
}

TEST_F(AWindow, MayBorrowAPackageWithoutKeepingIt) {
  Popup& owner = Open(mail);
  Popup& borrower = Open(mail);
  owner.AddPackage("UIRes/Icons");
  borrower.AddPackageToPool("UIRes/Icons");
  borrower.RemovePackage("UIRes/Icons");
  EXPECT_TRUE(Packages::Instance().Has("Icons"));
  borrower.AddPackageToPool("UIRes/Icons");
  owner.RemovePackage("UIRes/Icons");
  EXPECT_FALSE(Packages::Instance().Has("Icons"));
}

TEST_F(AWindow, FindsAPackageThatNobodyAddedInTheEditionAndLosesItWithTheMode) {
  Ship("UIRes/Loose/package.json", R"({"items": {"Sign": {"children": [{"name": "a", "text": "common"}]}}})");
  Ship("UIRes/Subdir_CN/Loose/package.json", R"({"items": {"Sign": {"children": [{"name": "a", "text": "own"}]}}})");
  EXPECT_EQ(Stage::Root().Put(Node::Create("Loose", "Sign"))["a"].Text(), "own");
  EXPECT_FALSE(Packages::Instance().Supplies("Probe/none"));
  Open(mail);  // which adds that one after all
  engine->unloadUnused.Emit();
  EXPECT_FALSE(Packages::Instance().Has("Loose"));
  EXPECT_TRUE(Packages::Instance().Has("Probe"));
}

TEST_F(AWindow, WidensAllThatIsInNoGroupWhenTheMarkedChildIsNone) {
  Ship("UIRes/Probe/package.json", R"({"items": {"Probe": {"size": [1280, 720], "children": [
      {"name": "a_OnlyScreenWidth", "size": [1280, 40]},
      {"name": "loose", "size": [100, 30]},
      {"name": "group", "kind": "group", "size": [100, 20], "children": [{"name": "member", "size": [100, 20]}]}]}}})");
  Display::Instance().SetResolution({1600, 720});
  const Node ui = Enter(WindowPage::ShopWindow).ui;
  EXPECT_EQ(ui["a_OnlyScreenWidth"].Bounds(), (Rect{0, 0, 1600, 40}));
  EXPECT_EQ(ui["loose"].Size(), (Vec2{1600, 30}));
  EXPECT_EQ(ui["member"].Size(), (Vec2{100, 20}));
}

TEST_F(AWindow, EndsATransitionWhereTheFittingHasPutItsGroup) {
  Ship("UIRes/Probe/package.json", R"({"items": {"Probe": {"size": [1280, 720],
      "transitions": {"in": [{"node": "a_ToScreenHeight", "time": 0.2, "move": [[0, -50], [0, 0]]}]},
      "children": [{"name": "a_pos", "at": [0, 80]},
                   {"name": "a_ToScreenHeight", "kind": "group", "at": [10, 80], "size": [100, 600]}]}}})");
  Display::Instance().SetResolution({1280, 960});
  const Node ui = Enter(WindowPage::ShopWindow).ui.Play("in");
  EXPECT_EQ(ui["a_ToScreenHeight"].Bounds().y, 30);
  Advance(0.3);
  EXPECT_EQ(ui["a_ToScreenHeight"].Bounds(), (Rect{10, 80, 100, 840}));
}

TEST_F(AWindow, SpringsOpenOverABackdropThatStaysStill) {
  Ship("UIRes/Probe/package.json", R"({"items": {"Probe": {"size": [1280, 720], "children": [
      {"name": "bgBlack", "anchor": "fill", "fill": "#000000"}]}}})");
  Display::Instance().SetResolution({1600, 720});
  Popup& popup = Open(mail);
  const Node backdrop = popup.ui["bgBlack"];
  popup.OpenAnim();
  EXPECT_EQ(popup.pane.Scale().x, 0.95f);
  EXPECT_EQ(backdrop.Bounds(), (Rect{0, 0, 1600, 720}));
  Advance(0.3);
  EXPECT_EQ(popup.pane.Scale().x, 1);
  EXPECT_EQ(popup.pane.Alpha(), 1);

  Display::Instance().SetResolution({1280, 960});
  EXPECT_EQ(backdrop.Bounds(), (Rect{0, 0, 1280, 960}));
}

TEST_F(AWindow, IsFittedToTheScreenByTheNamesOfItsChildren) {
  Ship("UIRes/Probe/package.json",
       R"({"items": {"Row": {"size": [100, 50]}, "Probe": {"size": [1280, 720], "children": [
      {"name": "a_FullScreen"},
      {"name": "b_FullScreen_keepY", "at": [0, 30]},
      {"name": "c_ToSide", "kind": "group", "at": [1000, 10], "size": [100, 100]},
      {"name": "d_ToSide", "kind": "group", "at": [100, 10], "size": [100, 100]},
      {"name": "e_ToSide", "at": [100, 10], "size": [100, 100]},
      {"name": "f_ToBottomOrTop", "kind": "group", "at": [10, 500], "size": [100, 100]},
      {"name": "g_OnlyScreenWidth", "kind": "group", "size": [1280, 40], "children": [{"name": "bar"}]},
      {"name": "list", "row": "Row", "at": [10, 80], "size": [100, 600]},
      {"name": "list_pos", "at": [0, 80]},
      {"name": "list_ToScreenHeight", "kind": "group"}]}}})");
  Display::Instance().SetResolution({1600, 720});
  const Node ui = Enter(WindowPage::ShopWindow).ui;
  EXPECT_EQ(ui["a_FullScreen"].Bounds(), (Rect{0, 0, 1600, 720}));
  EXPECT_EQ(ui["c_ToSide"].Bounds().Right(), 1600);
  EXPECT_EQ(ui["d_ToSide"].Bounds().x, 0);
  EXPECT_EQ(ui["e_ToSide"].Bounds().x, 260) << "no group";
  EXPECT_EQ(ui["bar"].Bounds(), (Rect{0, 0, 1600, 40}));

  Display::Instance().SetResolution({1280, 960});
  EXPECT_EQ(ui["a_FullScreen"].Bounds(), (Rect{0, 0, 1280, 960}));
  EXPECT_EQ(ui["b_FullScreen_keepY"].Bounds().y, 150);
  EXPECT_EQ(ui["f_ToBottomOrTop"].Bounds().Bottom(), 960);
  EXPECT_EQ(ui["list"].Bounds(), (Rect{10, 80, 100, 910}));
  EXPECT_EQ(ui["list"].Count(), 0);
}

TEST_F(AWindow, CanBeFittedInTheOlderWays) {
  Ship("UIRes/Old/package.json", R"({"items": {"Old": {"size": [1280, 700], "children": [
      {"name": "a_FullScreen", "at": [0, 30], "size": [100, 100]},
      {"name": "b_ToSide", "kind": "group", "at": [1000, 10], "size": [100, 100]}]}}})");
  Display::Instance().SetResolution({3200, 1440});
  const struct {
    void (*fit)(const Node&);
    Rect full;
    Vec2 side;
  } ways[] = {{CheckFullScreen, {0, 30, 100, 100}, {1160, 10}},
              {CheckFixFullScreen, {0, 30, 1600, 720}, {1160, 10}},
              {CheckFixToSideScreen, {160, 30, 100, 100}, {1500, 0}},
              {ChangeUIFix, {0, 30, 1600, 720}, {1500, 620}}};
  for (const auto& [fit, full, side] : ways) {
    const Node ui = Stage::Root().Put(Node::Create("Old", "Old")).Position({160, 0});
    fit(ui);
    EXPECT_EQ(ui["a_FullScreen"].Bounds(), full);
    EXPECT_EQ(ui["b_ToSide"].ToRoot(), side);
  }
  EXPECT_EQ(Windows().curFixRate, 0.5f);
}

TEST_F(AWindow, ComesOutOfABlurByItselfOrAtOnce) {
  Ship("UIRes/Probe/package.json", R"({"items": {"Probe": {"size": [99, 99], "fill": "#FF0000"}}})");
  Display::Instance().SetResolution({160, 90});
  Open(mail);
  const Bitmap sharp = Display::Instance().Screen();
  for (const Action& end : {Action([] { Advance(1); }), Action([] { Windows().StopGaussianBlurEffect(); })}) {
    Windows().StartGaussianBlurEffect(8, 1);
    Advance(0.2);
    EXPECT_FALSE(Display::Instance().Screen() == sharp);
    end();
    EXPECT_TRUE(Display::Instance().Screen() == sharp);
  }
}

TEST_F(AWindow, ShowsTheTutorialsWhereToPoint) {
  Ship("UIRes/Probe/package.json", R"({"items": {
      "Row": {"size": [100, 50], "children": [{"name": "guidePoint", "at": [7, 8], "size": [1, 1]}]},
      "Probe": {"size": [1280, 720], "children": [{"name": "list", "row": "Row", "at": [10, 20], "size": [100, 100]}]}}})");
  const Node list = Open(mail).ui["list"].VirtualRows(50, [](int, Node) {});

  const Node row = GetChildGObj("MailWindow", "list/40");
  EXPECT_EQ(row.RowIndex(), 40);
  EXPECT_TRUE(list.Bounds().Contains(row.Bounds().Center()));
  EXPECT_EQ(GetChildPos(row, GuideKind::Hard), (row.ToRoot() + Vec2{7, 8}));
  EXPECT_EQ(GetChildPos(row, GuideKind::Soft), row.ToRoot());
  EXPECT_EQ(GetChildGObj("MailWindow", "list/50"), list);
  EXPECT_FALSE(GetChildGObj("MailWindow", "nothing/0"));
  EXPECT_FALSE(GetChildGObj("ShopWindow", "list"));
}

TEST_F(AWindow, FindsLargePicturesKeptUntilTheirFolderIsUnloaded) {
  for (const char* path : {"Story/a", "StoryCover/a", "Plot/a"}) {
    Ship(Format("LargeImage/{0}.svg", path), R"(<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"/>)");
  }
  UITextureManager& textures = Windows().textureManager;
  const std::weak_ptr story = textures.GetTexture(UITextureManager::StoryPath, "a"),
                      cover = textures.GetTexture(UITextureManager::StoryCover, "a");
  const std::weak_ptr plot = textures.GetTexture(UITextureManager::Plot, "a");
  EXPECT_EQ(textures.GetTexture(UITextureManager::Plot, "missing"), nullptr);

  textures.UnloadPath(UITextureManager::StoryPath);
  EXPECT_TRUE(story.expired());
  EXPECT_FALSE(cover.expired());
  EXPECT_TRUE(textures.FreeMemory());
  EXPECT_TRUE(cover.expired());
  EXPECT_FALSE(plot.expired()) << "the last one asked for";
}

}  // namespace
}  // namespace vextor
