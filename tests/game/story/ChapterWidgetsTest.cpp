// The chapter widgets that no layout of the practice world holds. The others are walked through in its plays.
#include "engine/ui/Stage.h"
#include "game/story/ServerSceneData.h"
#include "game/story/ui/ChapterWidgets.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

// Puts a bare node on the stage, which a test turns into the widget it needs through As. The scene
// data is filled from an empty reply first, so that no level counts as passed.
class ChapterWidgets : public RulesTest {
 protected:
  ChapterWidgets() { Mirror<ServerSceneData>().InitDataFromServer({}); }
  // The node hangs on the shared stage root and has to be taken down before the next test.
  ~ChapterWidgets() override { ui.Dispose(); }

  static const LevelInfoData& Level(int id) { return *Table<LevelDataSet>().GetLevelInfo(id); }

  const Node ui = Stage::Root().Put(Node::Create());
};

TEST_F(ChapterWidgets, ALevelEntryShowsItsFirstWaveAndLeadsToTheTeam) {
  const auto& entry = ui.As<MapLevelButton>();
  entry.Refresh(Level(10112));
  EXPECT_NE(ui["Enemy3"].Icon(), "");
  entry.Refresh(Level(10113));
  EXPECT_NE(ui["Enemy2"].Icon(), "");
  EXPECT_EQ(ui["Enemy3"].Icon(), "") << "the third comes with the second wave";

  ui["BattleStartButton"].Press();
  EXPECT_EQ(Windows().GetCurPageWindow()->SelfPage(), WindowPage::NormalPVETeamWindow);
  Windows().ClearAllUI();
}

TEST_F(ChapterWidgets, AChapterEntryReadsItsStateOffItsLooks) {
  const auto& entry = ui.As<ChapterButton>();
  // The two states are kept opposite, so a getter that read the other one's looks would fail.
  // Going back to false shows that each look can also be undone.
  for (const bool state : {false, true, false}) {
    entry.Selected(state);
    entry.Lock(!state);
    EXPECT_EQ(entry.Selected(), state);
    EXPECT_EQ(entry.Lock(), !state);
  }
}

TEST_F(ChapterWidgets, ALockedDifficultyTellsWhatItWaitsFor) {
  ui.As<StoryMainComboBox>().Init(
      {{.title = "plain"}, {.title = "hard", .unlock = false, .firstLevel = &Level(10121)}});
  ui.Press();
  // The opened list is a separate child at the end of the stage root, not a part of the box.
  const Node list = Stage::Root().Children().back()["list"];
  EXPECT_EQ(list[0].Page("state"), 0);
  EXPECT_EQ(list[1].Page("state"), 1);
  list[1].Press();
  EXPECT_EQ(Toast(), Says("LEVEL_LOCK_WARNING2", 15, 1));
}

}  // namespace
}  // namespace vextor
