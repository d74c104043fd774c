/*
 * Adapts the general team page to a fight inside a plot. SetUpPlotFight installs the start check
 * and the enter action first, then fills in name, goal and cost from the plot being played. The
 * check reads that plot again at each call, so it judges the state at that moment and not the one
 * at setup.
 */
#include "game/biography/PlotTeam.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/ServerSceneData.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/TeamSetup.h"

namespace vextor {
namespace {

/// A hero's biography is fought only with that hero, be it the player's or the story's.
Refusal WhyNotInTheBiography(const TeamDraft& team) {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  if (!story || !story->rawData) return Refusal::Silently();
  // An empty Refusal lets the fight start; plots of other types accept any team.
  if (story->rawData->type != PLOTINSTANCE_STORY) return {};

  const int group = story->rawData->heroid;
  const auto& units = Table<HeroDataSet>();
  const auto* lent = team.story ? units.GetHeroData(team.story->storyHero) : nullptr;
  // A lent hero is matched by `storyidgroup`, the player's own heroes below by `idgroup`.
  if (lent && lent->storyidgroup == group) return {};
  for (const int64_t guid : team.heroes) {
    const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(guid);
    if (hero && hero->heroMain && hero->heroMain->idgroup == group) return {};
  }
  const auto* wanted = units.GetHeroDataByGroupId(group);
  return {"PLOT_HERO_BATTLE", wanted ? LocalizedDataTool::GetString(wanted->name) : ""};
}

}  // namespace

void SetUpPlotFight(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.ShowGoals();
  setup.whyNotStart = WhyNotInTheBiography;
  setup.enter = [](const TeamDraft&, StaminaCost) { SendEnterPlotInstance(); };

  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  // The hooks above are already in place here, so without a plot the page still refuses to start.
  if (!story || !story->rawData) return;
  setup.name = LocalizedDataTool::GetDescriptById(story->rawData->name);
  if (const auto* step = Table<PlotDataSet>().GetPlotStoryInfoDataTable(story->storyId()))
    setup.goals.plot = LocalizedDataTool::GetDescriptById(step->leveldes);
  // Repeating a finished level of a biography costs no stamina; plots of other types keep the cost
  // already in `setup`.
  if (story->rawData->type == PLOTINSTANCE_STORY && Mirror<ServerSceneData>().LevelIsFinish(args.sceneId))
    setup.physical = 0;
}

}  // namespace vextor
