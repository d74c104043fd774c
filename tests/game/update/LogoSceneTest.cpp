#include "engine/device/Device.h"
#include "game/update/ui/LogoScene.h"
#include "game/update/ui/LogoWindow.h"
#include "practice/PracticeWorld.h"
#include "tests/support/EmptyStageTest.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using testing::HasSubstr;

class Splashes : public EngineTest {
 protected:
  Splashes() {
    for (const char* asset : {"Splash/package.json", "Splash/Subdir_CN/Splash1.svg", "UIRes/theme.json"}) {
      Ship(asset, ReadFile(practice::PracticeWorld::Folder() / "content" / asset).value());
    }
  }

  /// The scene ends itself when the main scene follows.
  void Start() {
    scene.emplace(SystemConfig::Load, [this] { scene.reset(); });
  }

  std::optional<LogoScene> scene;
};

TEST_F(Splashes, TheMainSceneFollowsTheLastPictureOfTheEdition) {
  for (const char* picture : {"Splash/Subdir_KR/Splash1.svg", "Splash/Subdir_KR/Splash2.svg"}) {
    Ship(picture, ReadFile(Files::Package() / "Splash/Subdir_CN/Splash1.svg").value());
  }
  for (const auto& [edition, pictures] : {std::pair("China_CN", 1), std::pair("Korea", 2)}) {
    Ship(SystemConfig::asset, std::string(R"({"languageType": ")") + edition + "\"}");
    const double start = Time::Now();
    Start();
    ASSERT_TRUE(AdvanceUntil([this] { return !scene; }));
    EXPECT_NEAR(Time::Now() - start, LogoScene::pause + pictures * LogoScene::duration, 0.1);
  }
  EXPECT_THAT(log.complaints, testing::IsEmpty());
}

TEST_F(Splashes, WithoutSettingsTheSceneStaysAndSaysWhyInTheDevicesLanguage) {
  const struct {
    bool permitted, traditional;
    const char* message;
  } cases[] = {
      {true, false, "cannot be read"}, {true, true, "無法讀取"}, {false, false, "allow"}, {false, true, "允許"}};
  for (const auto& [permitted, traditional, message] : cases) {
    Device::Facts().storagePermitted = permitted;
    Device::Facts().traditionalChinese = traditional;
    Start();
    Advance(10);
    ASSERT_TRUE(scene);
    EXPECT_THAT(scene->ui["warningTxt"].Text(), HasSubstr(message));
  }
}

TEST_F(Splashes, SettingsThatThePermissionMakesReadableLeadOn) {
  Device::Facts().storagePermitted = false;
  Start();
  Advance(LogoScene::permissionPatience - 1);
  Device::Facts().storagePermitted = true;
  Ship(SystemConfig::asset, "{}");
  EXPECT_TRUE(AdvanceUntil([this] { return !scene; }));
}

using LogoPage = EmptyStageTest;

TEST_F(LogoPage, ItReportsItsEndOnceWhetherSkippedOrNot) {
  int ends = 0;
  const Subscription listening = RegisterEvent(MessageDefine::LogoFinish, [&](const EventArgs&) { ++ends; });
  for (const bool skipped : {false, true}) {
    LogoWindow logo;
    logo.Show();
    if (skipped) Stage::Instance().Tap(logo.ui["btnSkip"]).value();
    Advance(0.5);
    EXPECT_EQ(ends, skipped ? 1 : 0);
    Advance(1);
    EXPECT_EQ(std::exchange(ends, 0), 1) << skipped;
  }
}

}  // namespace
}  // namespace vextor
