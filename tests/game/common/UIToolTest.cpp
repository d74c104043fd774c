#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "framework/script/ScriptSystem.h"
#include "framework/tables/LoadedTable.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ui/HeroStand.h"
#include "tests/support/EmptyStageTest.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {
namespace {

class UITools : public EmptyStageTest {
 protected:
  UITools() { Scripts().state.Globals().Set("holder", holder); }

  static void Run(std::string code) { Scripts().state.Run(std::move(code), "test").value(); }
  Figure& Held() const { return dynamic_cast<Figure&>(*holder.Hosted()); }

  const Node holder = Stage::Root().Put(Node::Create()).Position({100, 100});
};

TEST_F(UITools, AHeroPlaysItsOpeningOnceAndThenTheOtherAnimation) {
  for (const auto& [call, first, then] :
       {std::tuple{"CreateUISpine('Crane', nil, holder, true, true, false)", "b", "a"},
        {"CreateUISpineRe('Crane', nil, holder, true, true, false)", "a", "b"},
        {"CreateUISpineRe('Crane', nil, holder, false, true, false)", "a", "a"}}) {
    Run(Format("UITool.{0}", call));
    ASSERT_FALSE(Held().IsStandIn());
    EXPECT_EQ(Held().Animation(), first) << call;
    Advance(10);
    EXPECT_EQ(Held().Animation(), then) << call;
  }
}

TEST_F(UITools, AFigureFadesInAndMayGoMeanwhile) {
  Run("holder:Host(UITool.CreateSpineWithAnimForLua('Crane', 0, 1))");
  EXPECT_EQ(Held().Tint().a, 0);
  Advance(0.6);
  EXPECT_EQ(Held().Tint().a, 1);

  UITool::FadeIn(UITool::CreateSpine("Crane"));
  Advance(0.6);
}

using AHerosRow = FrameworkTest;

TEST_F(AHerosRow, MovesItsHolderAndGivesItsVoice) {
  const Path anySound = practice::PracticeWorld::Folder() / "content/Audio/SkillVoice/UiVoice/click.ogg";
  Ship("Audio/ChatVoice/hail.ogg", ReadFile(anySound).value());
  Start();
  const LoadedTable<HeroDataSet> heroes{R"({"heroMainlist": [
      {"id": 1, "drawingOffset": [5, -20], "voice": ["hail"]}, {"id": 2, "drawingOffset": [5]}]})"};
  for (const int hero : {3, 2, 1}) {
    const Node holder = Node::Create().Position({100, 100});
    UITool::CreateHeroSprine(holder, hero, "Crane", 0, 1, 7);
    PlayHeroVoice(hero);
    EXPECT_EQ(holder.Position(), (hero == 1 ? Vec2{105, 87} : Vec2{100, 100})) << hero;
    EXPECT_EQ(AudioManager::Instance().Voice().Playing(), hero == 1) << hero;
  }
}

}  // namespace
}  // namespace vextor
