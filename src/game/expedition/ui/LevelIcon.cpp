#include "game/expedition/ui/LevelIcon.h"

#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/expedition/ExpeditionTables.h"
#include "game/story/LevelTables.h"

namespace vextor {

void LevelIcon::Init(const Level& level, std::function<bool()> buffTaken) const {
  constexpr std::array pages{"lock", "clear", "unlock"};
  constexpr int plainIsland = 0;  // that of a boss has no blessings
  const LevelInfoData* row = Table<LevelDataSet>().GetLevelInfo(level.fight.levelId);
  ui["icon"].Icon(UITool::GetHeroIcon(row ? row->icon : ""));
  ui["level"].Text(level.lv);
  ui.Page("type", level.isBoss ? "boss" : "common").Page("state", pages.at(static_cast<size_t>(level.state)));
  ui.Click([level, buffTaken = std::move(buffTaken)] {
    if (level.state == CurLevelState::LOCK) return Windows().ShowPopWarningByIndex("FRONT_STAGE_LOCK");
    if (level.state == CurLevelState::UNLOCK) return Windows().ShowPopWarningByIndex("REPEATED_CHALLENGES");
    const auto* island =
        RowAt(Table<AnabasisInstanceDataSet>().AnabasisInstanceList, int64_t{level.fight.islandId} - 1);
    if (island && island->type == plainIsland && !buffTaken())
      return Windows().ShowPopWarningByIndex("ANABASIS_RECEIVE_BUFF");
    Windows().OpenEnforceWindow(EnforceWindowPage::ExpeditionTeamSelectionWindow, level.fight);
  });
}

}  // namespace vextor
