// The setups of the levels that a player fights alone.
#include "game/team/TeamSetup.h"

#include "engine/LogSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/hero/HeroTables.h"
#include "game/instance/InstanceRequests.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamRules.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerTables.h"

namespace vextor {
namespace {

int SearchGodsSaveKey() { return ConstantDataTool::GetIntVal("search_gods"); }

AssistChoice AssistOf(const TeamDraft& team) {
  const TeamHeroData guests = team.Guests();
  return {guests.assistfriend, guests.assistheroguid, guests.assistheropos};
}

void ShowLastWave(TeamSetup& setup, int battleGroup) {
  setup.enemies = Foe::LastWave(battleGroup);
  std::ranges::stable_sort(setup.enemies, {}, [](const Foe& foe) { return foe.property->enemyType; });
}

void TakeLevel(TeamSetup& setup, const LevelInfoData& level) {
  setup.level = &level;
  setup.name = LocalizedDataTool::GetDescriptById(level.Name);
  setup.physical = level.physical;
  ShowLastWave(setup, level.battleGroup);
}

void TakeGoals(TeamSetup& setup) {
  if (!setup.level) return;
  const LevelInfoData& level = *setup.level;
  setup.goals = {.title = setup.name, .getStarCount = std::max(0, Mirror<ServerSceneData>().LevelStarCount(level.id))};
  if (level.require1 <= 0) return;
  auto& lines = setup.goals.conditions.emplace();
  for (const std::string& key : {level.des1, level.des2, level.des3}) {
    if (!key.empty()) lines.push_back(LocalizedDataTool::GetString(key));
  }
}

void PVEMode(TeamSetup& setup, const LevelTeamArgs& args) {
  TakeGoals(setup);
  setup.guests = GuestOffer::Friends;
  if (setup.level && setup.level->is7stage >= 1) setup.doubling = DoubleOffer::Story;
  setup.enter = [args](const TeamDraft& team, StaminaCost stamina) {
    SendMsgEnterScene(args.sceneId, stamina, AssistOf(team));
  };
}

void PVEChallengeMode(TeamSetup& setup, const LevelTeamArgs& args) {
  TakeGoals(setup);
  setup.guests = GuestOffer::Friends;
  if (!setup.team.heroes.empty()) setup.team.Pad();
  if (setup.level && args.sceneType == SCENE_TYPE_CHANLLENGE) {
    setup.goals.title = LocalizedDataTool::GetString("CHALLENGE_THREESTAR_MISSION");
    setup.doubling = DoubleOffer::Challenge;
  }
  setup.enter = [args](const TeamDraft& team, StaminaCost stamina) {
    SendMsgEnterChallengeScene(args.instanceId, args.sceneId, stamina, AssistOf(team));
    UpDataLocalTeam(args.instanceId, team);
  };
}

void SearchGodMode(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.banned = [](const NormalHero& hero) -> Refusal {
    return IsSearchGodsEestHeros(SCENE_TYPE_SEARCHGODS, hero.GetGUID()) ? "SEARCH_GOD_SELECT" : "";
  };
  setup.enter = [args](const TeamDraft& team, StaminaCost) {
    Mirror<SearchGodsData>().RequireFightGods(args.sceneId);
    UpDataLocalTeam(SearchGodsSaveKey(), team);
  };
}

void ActivityInstanceMode(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.enter = [args](const TeamDraft& team, StaminaCost) {
    // That request names the onlookers, so it is up to the window that knows them.
    if (args.sceneType == SCENE_TYPE_ACTIVITYEXP) return UpDataLocalTeam(args.sceneId, team);
    UpDataLocalTeam(args.instanceId, team);
    SendMsgEnterActivityInstance(args.instanceId, args.sceneId, args.sceneType);
  };
}

void TowerMode(TeamSetup& setup) {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  if (const InfiniteTowerLevelData* floor = tower.GetCurTowerLevelData()) {
    const int fight = tower.CurSelectStageDif == ITD_HARD ? floor->battlegroup_hard : floor->battlegroup_easy;
    if (const auto* level = Table<LevelDataSet>().GetLevelInfo(fight)) setup.physical = level->physical;
    ShowLastWave(setup, fight);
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

/// A hero's biography is fought only with that hero, be it the player's or the story's.
Refusal WhyNotInTheBiography(const TeamDraft& team) {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  if (!story || !story->rawData) return Refusal::Silently();
  if (story->rawData->type != PLOTINSTANCE_STORY) return {};

  const int group = story->rawData->heroid;
  const auto& units = Table<HeroDataSet>();
  const auto* lent = team.story ? units.GetHeroData(team.story->storyHero) : nullptr;
  if (lent && lent->storyidgroup == group) return {};
  for (const int64_t guid : team.heroes) {
    const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(guid);
    if (hero && hero->heroMain && hero->heroMain->idgroup == group) return {};
  }
  const auto* wanted = units.GetHeroDataByGroupId(group);
  return {"PLOT_HERO_BATTLE", wanted ? LocalizedDataTool::GetString(wanted->name) : ""};
}

void PlotMode(TeamSetup& setup, const LevelTeamArgs& args) {
  TakeGoals(setup);
  setup.whyNotStart = WhyNotInTheBiography;
  setup.enter = [](const TeamDraft&, StaminaCost) { SendEnterPlotInstance(); };

  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  if (!story || !story->rawData) return;
  setup.name = LocalizedDataTool::GetDescriptById(story->rawData->name);
  if (const auto* step = Table<PlotDataSet>().GetPlotStoryInfoDataTable(story->storyId()))
    setup.goals.plot = LocalizedDataTool::GetDescriptById(step->leveldes);
  if (story->rawData->type == PLOTINSTANCE_STORY && Mirror<ServerSceneData>().LevelIsFinish(args.sceneId))
    setup.physical = 0;
}

TeamSetup ForLevel(const LevelTeamArgs& args, TeamDraft team) {
  TeamSetup setup{.sceneType = args.sceneType, .storyLevel = args.storyLevel, .team = std::move(team)};
  if (const auto* level = Table<LevelDataSet>().GetLevelInfo(args.sceneId)) {
    if (args.sceneType != SCENE_TYPE_SECRETAREA) TakeLevel(setup, *level);
    if (level->storyhero >= 1)
      setup.team.story = {level->storyheroposition - FIX_HERO_POS, level->storyhero, level->storyheroproperty};
  }
  switch (args.sceneType) {
    case SCENE_TYPE_NORMAL: PVEMode(setup, args); break;
    case SCENE_TYPE_CHANLLENGE:
    case SCENE_TYPE_AWAKE: PVEChallengeMode(setup, args); break;
    case SCENE_TYPE_SEARCHGODS: SearchGodMode(setup, args); break;
    case SCENE_TYPE_ACTIVITYEXP:
    case SCENE_TYPE_ACTIVITYGOLD:
    case SCENE_TYPE_ACTIVITYFASHIONHERO: ActivityInstanceMode(setup, args); break;
    case SCENE_TYPE_INFINTERTOWER: TowerMode(setup); break;
    case SCENE_TYPE_PLOT: PlotMode(setup, args); break;
    case SCENE_TYPE_SECRETAREA: setup.physical = ConstantDataTool::GetIntVal("secretarea_physical"); break;
    default: break;
  }
  return setup;
}

std::optional<int> SaveKeyOf(const LevelTeamArgs& args) {
  if (args.sceneType == SCENE_TYPE_SEARCHGODS) return SearchGodsSaveKey();
  if (args.sceneType == SCENE_TYPE_NORMAL || args.instanceId == 0) return std::nullopt;
  return args.instanceId;
}

}  // namespace

std::vector<Foe> Foe::LastWave(int battleGroup) {
  const auto& levels = Table<LevelDataSet>();
  const auto waves = levels.GetBattleGroup(battleGroup);
  if (waves.empty()) return {};

  std::vector<Foe> foes;
  for (const BattleEnemyInfo& enemy : waves.back()->Enemies()) {
    if (enemy.enemyId <= 0) continue;
    const Foe foe{Table<HeroDataSet>().GetHeroData(enemy.enemyId), levels.GetEnemyProperty(enemy.propertyId)};
    if (!foe.property) LogSystem::Error("enemyProperty1 is null ID : {0}", enemy.propertyId);
    if (foe.row && foe.property) foes.push_back(foe);
  }
  return foes;
}

TeamSetup TeamSetup::ForPage(const LevelTeamArgs& args) {
  return ForLevel(args, StoredTeam(Mirror<ServerTeamData>().MainTag()));
}

TeamSetup TeamSetup::ForPopup(const LevelTeamArgs& args) {
  TeamSetup setup = ForLevel(args, LocalDefaultTeam(args.tag, SaveKeyOf(args)));
  setup.doubling = DoubleOffer::None;
  return setup;
}

std::optional<int> TeamSetup::Cost(StaminaCost stamina) const {
  return stamina == StaminaCost::Double && level ? level->raisephysical : physical;
}

}  // namespace vextor
