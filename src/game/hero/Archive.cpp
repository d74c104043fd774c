#include "game/hero/Archive.h"

#include "framework/time/TimeDataTool.h"
#include "game/biography/PlotTables.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroTables.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/ServerHeroData.h"
#include "game/unlock/UnlockTables.h"

namespace vextor {
namespace {

bool IsStillAhead(const std::string& moment) {
  return !moment.empty() && TimeDataTool::TransfromStr(moment) > TimeDataTool::GetCurrentTime();
}

/// The one whose reward waits, else the one under way, else the last. Null for a group without missions.
MissionPtr LeadingMission(const std::vector<MissionPtr>& missions, int missionGroup) {
  std::vector<MissionPtr> group = missions;
  std::erase_if(group, [=](const MissionPtr& mission) { return mission->GetMissionGroupId() != missionGroup; });
  for (const int state : {MISSION_COMPLETE, MISSION_ONSHELF}) {
    const auto found = std::ranges::find(group, state, &ServerMissionData::GetMissionState);
    if (found != group.end()) return *found;
  }
  return group.empty() ? nullptr : group.back();
}

}  // namespace

std::string_view RarityName(int quality) {
  constexpr std::array names{"N", "R", "SR", "SSR", "UR"};
  return names[quality >= HQ_N && quality <= HQ_UR ? quality - HQ_N : 0];
}

std::vector<const HeroMainTableData*> ArchiveHeroes(int quality) {
  constexpr int formsInGroup = 10;
  constexpr std::array factionOrder{FACTION_EAST_DIFU, FACTION_EAST_XIANJING, FACTION_HUMAN,
                                    FACTION_WEST_DIYU, FACTION_WEST_SHENJIE,  FACTION_NONE};
  std::set<int> displayed;
  for (const HeroAchivesTableData& entry : Mirror<ServerHeroData>().GetDisplayHero()) displayed.insert(entry.id);

  std::vector<const HeroMainTableData*> heroes;
  for (const HeroFaction faction : factionOrder) {
    for (const HeroMainTableData& row : Table<HeroDataSet>().heroMainlist) {
      if (row.faction == faction && row.heroType == HERO_TYPE_NORMAL && row.colorQuality == quality &&
          row.beforechange == 0 && row.idgroup == row.id / formsInGroup && displayed.contains(row.idgroup)) {
        heroes.push_back(&row);
      }
    }
  }
  return heroes;
}

std::string VoiceActorOf(const HeroAchivesTableData& entry) {
  const std::string name = entry.CV == 0 ? "" : Table<HeroAchivesDataSet>().GetHeroAchivesCVTex(entry.CV);
  return name == "0" ? "" : name;
}

bool StoryIsOpen(int group) {
  const auto* story = Table<PlotDataSet>().GetPlotMainDataTableByHero(group);
  if (!story) return false;
  const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockLocalData(story->limit);
  if (!rule) return true;
  const bool over = !rule->endtime.empty() && TimeDataTool::IsArriveTime(TimeDataTool::TransfromStr(rule->endtime));
  return Mirror<ServerPlayerData>().level() >= rule->unlocklv && !IsStillAhead(rule->starttime) && !over;
}

std::optional<std::vector<MissionPtr>> ArchiveMissions(int group) {
  std::vector<int> begun;
  for (const HeroAchivesMissionTableData* row : Table<HeroAchivesDataSet>().GetHeroMission(group)) {
    if (!IsStillAhead(row->starttime)) begun.push_back(row->groupid);
  }
  const auto held = Mirror<ServerMissionDataList>().GetAchivesMission();
  if (begun.empty() || std::ranges::count(begun, 0) > 0 || held.empty()) return std::nullopt;

  std::vector<MissionPtr> missions;
  for (const int missionGroup : begun) {
    if (MissionPtr mission = LeadingMission(held, missionGroup)) missions.push_back(std::move(mission));
  }
  std::ranges::stable_partition(
      missions, [](const MissionPtr& mission) { return mission->GetMissionState() != MISSION_OFFSHELF; });
  return missions;
}

bool IsAcquainted(int group) {
  return Mirror<ServerHeroData>().HasNormalHero(group) ||
         std::ranges::any_of(Mirror<ServerHeroData>().GetLeaderHeroList(), [group](const LeaderPtr& leader) {
           return leader->heroMain && leader->heroMain->idgroup == group;
         });
}

}  // namespace vextor
