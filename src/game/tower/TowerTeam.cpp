#include "game/tower/TowerTeam.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/common/CommonEnum.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/team/TeamSetup.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerTables.h"

namespace vextor {

std::vector<HireOffer> HireOffer::All() {
  std::vector<HireOffer> offers;
  for (const hireHero& entry : Mirror<ServerInfiniteTowerData>().Hirelist) {
    if (const auto* row = Table<InfiniteTowerDataSet>().GetInfiniteHeroInfo(entry.heroid)) {
      offers.push_back({row, int64_t{row->workcount} - *entry.hiretimes});
    } else {
      LogSystem::Error("InfiniteTowerHeroData is null Id : {0}", *entry.heroid);
    }
  }
  return offers;
}

bool HireOffer::Affordable() const {
  return Mirror<ServerBagData>().GetItemCount(CommonEnum::TowerGold) >= row->assistantprice;
}

void SetUpTower(TeamSetup& setup, const LevelTeamArgs&) {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  if (const InfiniteTowerLevelData* floor = tower.GetCurTowerLevelData()) {
    const int fight = tower.CurSelectStageDif == ITD_HARD ? floor->battlegroup_hard : floor->battlegroup_easy;
    if (const auto* level = Table<LevelDataSet>().GetLevelInfo(fight)) setup.physical = level->physical;
    setup.ShowLastWave(fight);
    setup.name = LocalizedDataTool::GetStringWithFormat("TOWER_NAME", floor->storey);
  }
  setup.level = nullptr;  // the tower records its cost itself
  setup.guests = GuestOffer::Hires;
  setup.enter = [](const TeamDraft& team, StaminaCost) {
    ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
    tower.ClearSelectHireHeroesIdAndPos();
    if (team.hire) tower.SetSelectHireHeroesIdAndPos(team.hire->row->id, team.hire->pos);
    tower.SendFightInfiniteTowerMsg();
  };
}

}  // namespace vextor
