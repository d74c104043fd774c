#include "engine/device/Device.h"
#include "engine/device/Input.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using PersonalCard = GameTest;

TEST_F(PersonalCard, GiftCodesAreHiddenFromAStoresReviewers) {
  EnterCity();
  for (const int review : {0, 1}) {
    Mirror<ServerPlayerData>().playerData.reviewswitch = review;
    Windows().OpenEnforceWindow(EnforceWindowPage::PersonalWindow);
    EXPECT_EQ(Find("PersonalWindow", "Space/giftbag").Shown(), review == 0);
    Windows().CloseAllEnforceWindow();
  }
}

TEST_F(PersonalCard, AVolumeIsSavedOnceTheFingerHasLeftTheSlider) {
  EnterCity();
  Windows().OpenEnforceWindow(EnforceWindowPage::PersonalWindow);
  Tap("PersonalWindow", "tagSetting");
  const int& saved = GameEngine::Instance().clientData.musicVolume;
  const Vec2 middle = Find("PersonalWindow", "setting/Music").Bounds().Center() * Stage::PixelsPerUnit();
  Input::Instance().Feed({PointerPhase::Down, middle});
  EXPECT_EQ(saved, 100);
  Input::Instance().ReleaseAll();  // as when a call comes in
  EXPECT_NEAR(saved, 50, 5);
}

TEST_F(PersonalCard, OffersWhatThePublisherHas) {
  struct Case {
    SdkType sdk;
    PlatformKind platform;
    bool takesCodes, hasCenters;
  };
  EnterCity();
  SystemConfig& config = GameEngine::Instance().config;
  config.useSdk = true;
  for (const Case& build : {Case{SdkType::Tamsite, PlatformKind::Ios, false, false},
                            Case{SdkType::Tamsite, PlatformKind::Android, true, false},
                            Case{SdkType::Dostra, PlatformKind::Ios, true, true}}) {
    config.sdktype = build.sdk;
    Device::Facts().platform = build.platform;
    Windows().OpenEnforceWindow(EnforceWindowPage::PersonalWindow);
    EXPECT_EQ(Find("PersonalWindow", "Space/giftbag").Shown(), build.takesCodes);
    for (const char* center : {"Space/btnExchange", "Space/btnPhone"})
      EXPECT_EQ(Find("PersonalWindow", center).Shown(), build.hasCenters);
    Windows().CloseAllEnforceWindow();
  }
}

}  // namespace
}  // namespace vextor
