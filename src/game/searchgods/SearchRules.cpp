#include "game/searchgods/SearchRules.h"

#include <set>

#include "game/player/ServerDataManager.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsTables.h"
#include "game/story/LevelTables.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamRules.h"
#include "game/team/TeamSetup.h"
#include "game/unit/NormalHero.h"

namespace vextor {

float CountProgress(const SearchGodsData& search, int firstGrade) {
  if (search.searchData.progressState == ESearchState::Complete) return 1;
  const auto& table = Table<SearchGodsDataSet>();
  const int fighting = search.fightingBattleLevelId;
  int count = 1, behind = 0;
  std::set<int> seen;  // a chain that runs in a circle ends there
  for (const auto* grade = table.GetSearchGodsLevelData(firstGrade); grade && seen.insert(grade->id).second;
       grade = table.GetSearchGodsLevelData(grade->nextlevel)) {
    count += (grade->levelid1 != 0) + (grade->levelid2 != 0);
    if (fighting == grade->levelid1 || fighting == grade->levelid2)
      behind = count - 1 - (search.searchData.passedBattleLevelId != 0);
  }
  return std::clamp((search.currPassedPersent + static_cast<float>(behind)) / static_cast<float>(count), 0.f, 1.f);
}

const HeroMainTableData* BossOf(const LevelInfoData& level) {
  constexpr int boss = 1;
  for (const Foe& foe : Foe::LastWave(level.battleGroup)) {
    if (foe.property->enemyType == boss) return foe.row;
  }
  return nullptr;
}

bool IsSearchGodsEestHeros(SceneTypeEnum sceneType, int64_t guid) {
  return sceneType == SCENE_TYPE_SEARCHGODS &&
         std::ranges::count(Mirror<SearchGodsData>().searchData.restheros, guid) > 0;
}

Refusal WhyNoSearchFight(const TeamDraft& shown) {
  const TeamInfo team = StoredTeam(shown.tag).ToStore();
  bool hasHero = false;
  for (int pos = firstHeroSlot; pos < std::ssize(team.heroes); ++pos) {
    if (team.heroes[pos] < 1) continue;
    if (IsSearchGodsEestHeros(SCENE_TYPE_SEARCHGODS, team.heroes[pos])) return "SEARCH_GOD_SELECT";
    hasHero = true;
  }
  return hasHero ? "" : "SEARCH_GOD_NEED_HERO";
}

void SetUpSearchFight(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.banned = [](const NormalHero& hero) -> Refusal {
    return IsSearchGodsEestHeros(SCENE_TYPE_SEARCHGODS, hero.GetGUID()) ? "SEARCH_GOD_SELECT" : "";
  };
  setup.enter = [args](const TeamDraft& team, StaminaCost) {
    Mirror<SearchGodsData>().RequireFightGods(args.sceneId);
    UpDataLocalTeam(SearchGodsSaveKey(), team);
  };
}

}  // namespace vextor
