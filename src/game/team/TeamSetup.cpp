/*
 * Builds the TeamSetup that a team window opens with, in layers. ForPage and ForPopup choose the
 * starting team, and ForLevel adds what the level table knows, then the normal mode's part, then
 * the recipe registered for the scene type. ForPopup sets its own last values after all of these.
 * The window then asks the finished setup for costs, the stamina switch and the saved team.
 */
#include "game/team/TeamSetup.h"

#include "engine/LogSystem.h"
#include "framework/Client.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/team/StartingTeam.h"

namespace vextor {
namespace {

void TakeLevel(TeamSetup& setup, const LevelInfoData& level) {
  setup.level = &level;
  setup.name = LocalizedDataTool::GetDescriptById(level.Name);
  setup.physical = level.physical;
  setup.ShowLastWave(level.battleGroup);
}

void PVEMode(TeamSetup& setup, const LevelTeamArgs& args) {
  // Needs TakeLevel to have run: the goals use the level and the name that it sets.
  setup.ShowGoals();
  setup.guests = GuestOffer::Friends;
  if (setup.level && setup.level->is7stage >= 1) setup.doubling = DoubleOffer::Story;
  // Captures args by value, because the start comes long after the caller's reference may be gone.
  setup.enter = [args](const TeamDraft& team, StaminaCost stamina) {
    SendMsgEnterScene(args.sceneId, stamina, AssistOf(team));
  };
}

TeamSetup ForLevel(const LevelTeamArgs& args, TeamDraft team) {
  TeamSetup setup{.sceneType = args.sceneType, .storyLevel = args.storyLevel, .team = std::move(team)};
  if (const auto* level = Table<LevelDataSet>().GetLevelInfo(args.sceneId)) {
    // In the secret area the level stays null, so no name, cost or enemies come from it. Its story
    // hero is still taken below.
    if (args.sceneType != SCENE_TYPE_SECRETAREA) TakeLevel(setup, *level);
    // The table's position is one above the slot: 3 means slot 2, the first hero slot.
    if (level->storyhero >= 1)
      setup.team.story = {level->storyheroposition - FIX_HERO_POS, level->storyhero, level->storyheroproperty};
  }
  if (args.sceneType == SCENE_TYPE_NORMAL) PVEMode(setup, args);
  const LevelTeams& kinds = Client::Instance().Recipes<LevelTeams>();
  // The recipe runs after the general steps, so it finds their values in place and can replace
  // them.
  if (const auto kind = kinds.find(args.sceneType); kind != kinds.end()) kind->second(setup, args);
  return setup;
}

std::optional<int> SaveKeyOf(const LevelTeamArgs& args) {
  // Comes before the test for instance 0, so that all levels of the search share one key whatever
  // their id.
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
    // Both rows must exist for a foe to be kept. ShowLastWave relies on it, as it reads `property`
    // without a test.
    if (foe.row && foe.property) foes.push_back(foe);
  }
  return foes;
}

AssistChoice AssistOf(const TeamDraft& team) {
  const TeamHeroData guests = team.Guests();
  return {guests.assistfriend, guests.assistheroguid, guests.assistheropos};
}

int SearchGodsSaveKey() { return ConstantDataTool::GetIntVal("search_gods"); }

TeamSetup TeamSetup::ForPage(const LevelTeamArgs& args) {
  return ForLevel(args, StoredTeam(Mirror<ServerTeamData>().MainTag()));
}

TeamSetup TeamSetup::ForPopup(const LevelTeamArgs& args) {
  TeamSetup setup = ForLevel(args, LocalDefaultTeam(args.tag, SaveKeyOf(args)));
  // Set after ForLevel, so it overrides an offer made by PVEMode or a recipe: MayDouble is then
  // false and Cost is asked for the single price.
  setup.doubling = DoubleOffer::None;
  setup.lendsTeam = true;
  return setup;
}

void TeamSetup::ShowLastWave(int battleGroup) {
  enemies = Foe::LastWave(battleGroup);
  // The sort is stable, so foes of the same enemyType keep the order of their places.
  std::ranges::stable_sort(enemies, {}, [](const Foe& foe) { return foe.property->enemyType; });
}

void TeamSetup::ShowGoals() {
  if (!level) return;
  goals = {.title = name, .getStarCount = std::max(0, Mirror<ServerSceneData>().LevelStarCount(level->id))};
  // Returning here leaves the conditions unset, which marks a level without stars; an empty list
  // would mean something else.
  if (level->require1 <= 0) return;
  auto& lines = goals.conditions.emplace();
  for (const std::string& key : {level->des1, level->des2, level->des3}) {
    if (!key.empty()) lines.push_back(LocalizedDataTool::GetString(key));
  }
}

std::optional<int> TeamSetup::Cost(StaminaCost stamina) const {
  // The doubled price is the table's own raisephysical, not twice `physical`. Without a level,
  // both choices cost the same.
  return stamina == StaminaCost::Double && level ? level->raisephysical : physical;
}

StaminaCost TeamSetup::UsualStamina() const {
  const UserClientData& device = Mirror<UserClientData>();
  const bool story = doubling == DoubleOffer::Story;
  const bool chosen = story ? device.firstSevenStageDouble : device.firstEfficient;
  // With three stars and no choice made yet, the answer is double. Once `chosen` is true, the
  // remembered switch decides; with two stars it is single in either case.
  return DoubledIf(MayDouble() && (!chosen || (story ? device.teamIsDouble : device.efficient)));
}

const TeamInfo* TeamSetup::SavedTeam() const {
  const ServerTeamData& teams = Mirror<ServerTeamData>();
  const auto& runTeam = teams.GetSecreAreaTeamInfo();
  // A run without a team of its own falls back to the team stored under the draft's tag.
  return sceneType == SCENE_TYPE_SECRETAREA && runTeam ? &*runTeam : teams.GetTeamInfoByTag(team.tag);
}

}  // namespace vextor
