#include "framework/tables/LoadedTable.h"
#include "game/debug/SpineResChangeNameTool.h"
#include "game/hero/HeroTables.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using SpineResChangeNameToolTest = EngineTest;

TEST_F(SpineResChangeNameToolTest, ListsOnlyHeroesWhoseFolderIsStillUnnumbered) {
  const LoadedTable<HeroDataSet> heroes{R"({"heroMainlist": [
    {"id": 1, "animID": "old"}, {"id": 2, "animID": "both"}, {"id": 3, "animID": "old_awake_01"}, {"id": 4, "animID": "bare"}]})"};
  EXPECT_FALSE(SpineResChangeNameTool::MergeSpineResFunc()) << "there is no folder yet";
  for (const char* folder : {"old/BattleUISpine", "both/BattleUISpine", "both/BattleUISpine0",
                             "old_awake_01/BattleUISpine", "bare/Anim0", "lantern/BattleUISpine"}) {
    Ship(Format("Spine/{0}/figure.json", folder), "{}");
  }
  EXPECT_TRUE(SpineResChangeNameTool::MergeSpineResFunc());
  EXPECT_THAT(log.lines, testing::ElementsAre("[Debug]:old: BattleUISpine name Change to BattleUISpine0"));
}

}  // namespace
}  // namespace vextor
