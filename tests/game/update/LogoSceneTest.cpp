#include "game/update/LogoScene.h"
#include "practice/PracticeWorld.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using Splashes = EngineTest;

TEST_F(Splashes, TheMainSceneFollowsTheLastPictureOfTheEdition) {
  const Path practice = practice::PracticeWorld::Folder() / "content";
  for (const char* asset : {"Splash/package.json", "UIRes/theme.json"}) Ship(asset, ReadFile(practice / asset).value());
  for (const char* picture : {"CN/Splash1", "KR/Splash1", "KR/Splash2"}) {
    Ship(Format("Splash/Subdir_{0}.svg", picture), ReadFile(practice / "Splash/Subdir_CN/Splash1.svg").value());
  }

  for (const auto& [edition, pictures] : {std::pair(LocationType::China_CN, 1), std::pair(LocationType::Korea, 2)}) {
    const double start = Time::Now();
    std::optional<LogoScene> scene;
    scene.emplace(edition, [&] { scene.reset(); });
    ASSERT_TRUE(AdvanceUntil([&] { return !scene; }));
    EXPECT_NEAR(Time::Now() - start, LogoScene::pause + pictures * LogoScene::duration, 0.1);
  }
  EXPECT_THAT(log.complaints, testing::IsEmpty());
}

}  // namespace
}  // namespace vextor
