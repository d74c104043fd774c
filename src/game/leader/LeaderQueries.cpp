#include "game/leader/LeaderQueries.h"

#include "engine/LogSystem.h"
#include "game/battle/SkillTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

LeaderPtr GetMainLeaderHero() {
  const int index = GetMainLeaderHeroIndex();
  return index < 0 ? nullptr : Mirror<ServerHeroData>().GetLeaderHeroList().at(index);
}

int GetMainLeaderHeroIndex() {
  const std::vector<LeaderPtr> leaders = Mirror<ServerHeroData>().GetLeaderHeroList();
  const auto chosen = std::ranges::find_if(leaders, [](const LeaderPtr& leader) { return leader->info.ismain == 1; });
  return chosen == leaders.end() ? -1 : static_cast<int>(chosen - leaders.begin());
}

LeaderPtr LeaderInOffice() {
  const std::vector<LeaderPtr> leaders = Mirror<ServerHeroData>().GetLeaderHeroList();
  return leaders.empty() ? nullptr : leaders[std::max(GetMainLeaderHeroIndex(), 0)];
}

int64_t GetPlayerLeaderLightPoint() { return Mirror<ServerPlayerData>().playerData.token_1; }

std::vector<const TalentTableData*> GetLeaderHadTalentsDataByLeaderHero(const LeaderHero& leader) {
  std::vector<const TalentTableData*> talents;
  for (const int id : leader.info.talents) {
    if (const auto* talent = Table<TalentDataSet>().GetTalentData(id)) {
      talents.push_back(talent);
    } else {
      LogSystem::Error("talent null  id  =  {0}", id);
    }
  }
  return talents;
}

}  // namespace vextor
