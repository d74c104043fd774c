#include "game/expedition/ui/Islands.h"

#include "framework/windows/UIManager.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionTeamArgs.h"
#include "game/expedition/ui/BuffCards.h"

namespace vextor {

void IslandComponeot::Init(const AnabasisInstanceDataTable& island, int index) const {
  ui["title"].Text(LocalizedDataTool::GetDescriptById(island.name_des));
  const auto levels = Table<AnabasisInstanceDataSet>().GetAnabasisLevelDataTableListById(island.level_team);
  for (size_t place = 0; const Node& stage : ui.Family("stage{0}", shownLevels)) {
    const bool exists = place < levels.size();
    stage.Show(exists).As<StageComponent>().Init(exists && Expedition().Passed(levels[place]->id));
    ++place;
  }

  const bool open = Expedition().IsOpen(island);
  ui.Page("state", open ? "unlock" : "lock").Page("type", island.type > 0 ? "boss" : commonIsland);
  ui.Click([open, index, id = island.id] {
    if (!open) return Windows().ShowPopWarningByIndex("ANABASIS_ISLAND_LOCK");
    Expedition().expeditionIslandIndex = index;
    Windows().OpenSingleEnforceWindow(EnforceWindowPage::LevelWindow, ExpedtionLevelArgs{id});
  });
}

}  // namespace vextor
