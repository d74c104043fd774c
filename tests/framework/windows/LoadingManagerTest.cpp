#include "framework/windows/LoadingManager.h"
#include "tests/framework/windows/WindowsTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class ModeSwitch : public WindowsTest {
 protected:
  ModeSwitch() {
    struct Loading : CoverWindow {
      void OnInit() override { Content("Loading"); }
    };
    client.Cover(TransmitModType::Normal, Make<Loading>);
    for (const ModType type : {ModType::FetchData, ModType::MainCity, ModType::MiniGame}) {
      client.Mode(type, [this, type] { return begun.push_back(type), Make<IMod>(); });
    }
  }

  static void Ask(EventModTransmitArgs request) { PostEvent(MessageDefine::TransmitMod, std::move(request)); }

  std::vector<ModType> begun;
};

TEST_F(ModeSwitch, OneCoverStaysFromTheLoginUntilTheCityIsReady) {
  Enter(WindowPage::LoginWindow);
  Ask({.type = ModType::FetchData});
  Advance(0.7);
  Windows().OnClickMachineBack();
  EXPECT_THAT(Showing(), ElementsAre("Loading"));
  EXPECT_THAT(begun, IsEmpty());
  Advance(0.3);
  EXPECT_THAT(begun, ElementsAre(ModType::FetchData));

  const Window* cover = Stage::Instance().FindWindow("Loading");
  Ask({.type = ModType::MainCity, .fromType = ModType::FetchData});
  Advance(0.1);
  EXPECT_THAT(begun, ElementsAre(ModType::FetchData, ModType::MainCity));
  Enter(WindowPage::MainCityWindow);
  EXPECT_EQ(Stage::Instance().Windows().back(), cover);

  PostEvent(MessageDefine::TransmitModEnd);
  PostEvent(MessageDefine::TransmitModEnd);
  Frame();
  EXPECT_THAT(Showing(), ElementsAre("MainCityWindow"));
}

TEST_F(ModeSwitch, OfTwoRequestsTheLaterOneCounts) {
  Ask({.type = ModType::MiniGame});
  Advance(0.5);
  Ask({.type = ModType::MainCity});
  Advance(3);
  EXPECT_THAT(begun, ElementsAre(ModType::MainCity));
  EXPECT_THAT(Showing(), ElementsAre("Loading"));
}

TEST_F(ModeSwitch, GoesOnWhenItsCoverIsClearedAway) {
  Ask({.type = ModType::MainCity});
  Advance(0.2);
  Windows().ClearAllUI();
  Advance(0.2);
  EXPECT_THAT(begun, ElementsAre(ModType::MainCity));
}

}  // namespace
}  // namespace vextor
