#include "game/expedition/ExpeditionTeam.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionRequests.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamRules.h"

namespace vextor {
namespace {

bool HasFallen(const HeroBase& unit) { return unit.GetAnabasisInstanceHeroBlood() < 0; }

int LowestLevel() { return ConstantDataTool::GetIntVal("anabasis_limit_hero_level"); }

TeamDraft Survivors() {
  TeamDraft team = LocalDefaultTeam(TEAM_TAG_ONE);
  const ServerHeroData& units = Mirror<ServerHeroData>();
  if (const LeaderPtr leader = team.Leader(); leader && HasFallen(*leader)) {
    const auto leaders = units.GetLeaderHeroList();
    const auto living = std::ranges::find_if(leaders, [](const LeaderPtr& other) { return !HasFallen(*other); });
    if (living != leaders.end()) team.Put(leaderSlot, (*living)->GetGUID());
  }
  for (int pos = firstHeroSlot; pos < std::ssize(team.heroes); ++pos) {
    const HeroPtr hero = units.GetNormalHero(team.heroes[pos]);
    if (!hero || hero->GetLevel() < LowestLevel() || HasFallen(*hero)) team.heroes[pos] = 0;
  }
  return team;
}

}  // namespace

TeamSetup ExpeditionSetup(const ExpeditionTeamArgs& fight) {
  TeamSetup setup{
      .sceneType = SCENE_TYPE_NORMAL, .team = Survivors(), .health = HealthIn::Expedition, .testsBags = false};
  setup.lowestLevel = LowestLevel();
  setup.banned = [](const NormalHero& hero) -> Refusal { return HasFallen(hero) ? "ANABASIS_HERODIE" : ""; };
  if (const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(fight.levelId)) {
    setup.level = level;
    setup.name = LocalizedDataTool::GetDescriptById(level->Name);
    setup.physical = level->physical;
    setup.enemies = Foe::LastWave(level->battleGroup);
  }
  for (int place = 0; Foe & foe : setup.enemies) foe.curHp = Expedition().MonsterBlood(place++);

  setup.whyNotStart = [cost = setup.physical.value_or(0)](const TeamDraft& team) -> Refusal {
    if (!Mirror<ServerHeroData>().HeroBloodCanEnterBattle(team.ToStore())) return "ANABASIS_ONLYGODBEAST";
    return Mirror<ServerPlayerData>().playerData.stamina < cost ? "PHYSICAL_SHORT" : "";
  };
  setup.lendsTeam = true;
  setup.enter = [fight](const TeamDraft&, StaminaCost) {
    Send(GameMessage_CGAnabasisInstanceFight{.islandid = fight.islandId, .levelid = fight.islandLevelId});
    Expedition().expeditionFlag = true;
  };
  return setup;
}

}  // namespace vextor
