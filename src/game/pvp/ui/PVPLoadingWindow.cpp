#include "game/pvp/ui/PVPLoadingWindow.h"

#include "engine/scene/Figure.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/ServerPVPData.h"
#include "game/team/ui/LineupView.h"

namespace vextor {

void PVPLoadingWindow::Open() {
  const auto window = std::make_shared<PVPLoadingWindow>();
  Windows().OpenWindow(window);
  LoadingManager::Instance().pvpLoadWin.window = window;
}

void PVPLoadingWindow::OnInit() {
  Content("LoadingWindow", "PVPLoadingWindow");
  const ServerPVPData::Match& match = Mirror<ServerPVPData>().CurrentMatch();
  const bool enemyKnown = match.enemy && match.enemy->team_detail.Has();
  ShowPVPJoiner(match.selfTeam ? &*match.selfTeam : nullptr, ui["spineMine"], ui["lineupListMine"]);
  ShowPVPJoiner(enemyKnown ? &*match.enemy->team_detail : nullptr, ui["spineOthers"], ui["lineupListOthers"]);
}

void PVPLoadingWindow::ShowPVPJoiner(const TeamDetailInfo* team, const Node& figure, const Node& lineup) {
  lineup.Show(team != nullptr);
  if (!team) return;
  const auto& rows = Table<HeroDataSet>();
  if (const auto* leader = rows.GetHeroData(team->leader->config_id))
    figure.Host(UITool::CreateSpine(leader->animID, 0));

  LineupSketch sketch{.beast = {rows.GetHeroData(team->godbeast->config_id), team->godbeast->level}};
  for (const HeroInfo& hero : team->heroes) {
    if (const auto* row = rows.GetHeroData(hero.config_id)) sketch.heroes.push_back({row, hero.level, hero.star_level});
  }
  LineupView{{}, lineup["godBeast"], LineupView::HeadsIn(lineup["heroList"], sketch.heroes.size()), Portrait::BigHead}
      .Show(sketch);
}

}  // namespace vextor
