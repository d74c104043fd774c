// Missions and the day's chests. Progress is counted from deeds or read off the role.
#include "practice/server/MissionReplies.h"

#include <set>

#include "game/common/CommonEnum.h"
#include "game/hero/HeroTables.h"
#include "game/mission/MissionEnums.h"
#include "game/mission/MissionMessages.h"
#include "game/mission/MissionTables.h"
#include "game/player/PlayerMessages.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamDraft.h"
#include "practice/server/Belongings.h"
#include "practice/server/Fighters.h"
#include "practice/server/PlotReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Rows.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"

namespace vextor::practice {
namespace {

struct MissionClaims {
  std::set<int> missions, chests;
};

struct MissionProgress {
  std::map<Deed, int> deeds;
  std::map<int, int> doneBefore;  ///< by mission: the deeds that do not count for its present day or week
  std::map<int, int64_t> told;    ///< by mission
};

int64_t LevelsPassed(Player& player, const auto& counts) {
  return std::ranges::count_if(Belongings::Of(player).scenes, [&](const SceneInfo& scene) {
    return scene.scene_state == SCENE_STATE_FINISH && counts(*scene.config_id);
  });
}

/// The levels that a role has passed before it first asks count as battles won.
int& Done(Player& player, Deed deed) {
  const auto [done, isNew] = player.State<MissionProgress>().deeds.try_emplace(deed);
  if (isNew && deed == Deed::BattleWon) done->second = LevelsPassed(player, [](int) { return true; });
  return done->second;
}

bool HasHeroOf(Player& player, int group) {
  return std::ranges::any_of(Belongings::Of(player).heroes, [group](const HeroInfo& hero) {
    return ValueOf(Table<HeroDataSet>().GetHeroData(hero.config_id), &HeroMainTableData::idgroup) == group;
  });
}

int64_t ProgressIn(Player& player, const MissionTableData& mission) {
  enum Logic { playerLevel = 4, levelPassed = 5, levelWithHero = 7, plotPoints = 28 };
  switch (mission.missionlogic) {
    case playerLevel: return player.summoner.level;
    case levelPassed:
      return LevelsPassed(player, [&](int id) { return std::ranges::count(mission.missionparams, id); });
    case levelWithHero:
      return HasHeroOf(player, FirstIn<&MissionTableData::missionparams>(mission)) ? *player.summoner.level : 0;
    case plotPoints: return PointsFinished(player, FirstIn<&MissionTableData::missionparams>(mission));
    default: return Done(player, Deed{mission.missionlogic}) - player.State<MissionProgress>().doneBefore[mission.id];
  }
}

missionTinyInfo StandingIn(Player& player, const MissionTableData& mission) {
  const auto isClaimed = [&](int id) { return player.State<MissionClaims>().missions.contains(id); };
  if (!std::ranges::all_of(mission.frontmissionid, isClaimed)) return {.id = mission.id, .status = MISSION_WAITONSHELF};
  const int64_t progress = std::min<int64_t>(ProgressIn(player, mission), mission.targetval);
  const int state = isClaimed(mission.id)           ? MISSION_OFFSHELF
                    : progress == mission.targetval ? MISSION_COMPLETE
                                                    : MISSION_ONSHELF;
  return {.id = mission.id, .parameters = {progress}, .status = state};
}

/// The missions whose progress the client has yet to hear of.
std::vector<missionTinyInfo> MissionNews(Player& player) {
  std::vector<missionTinyInfo> news;
  for (const auto& mission : Table<MissionDataSet>().MissionList) {
    const int64_t progress = std::min<int64_t>(ProgressIn(player, mission), mission.targetval);
    if (std::exchange(player.State<MissionProgress>().told[mission.id], progress) != progress)
      news.push_back(StandingIn(player, mission));
  }
  return news;
}

void PushMissionNews(Player& player) {
  if (const auto news = MissionNews(player); !news.empty())
    player.Send(GameMessage_GCPushMissionDataRET{.missionInfo = news});
}

int StateOfChest(Player& player, const ActiveBoxTableData& chest) {
  if (player.State<MissionClaims>().chests.contains(chest.id)) return ACTIVEBOXSTATE_HAVEOPEN;
  return player.summoner.token_3 >= chest.costactivevalue ? ACTIVEBOXSTATE_CANOPEN : ACTIVEBOXSTATE_CANNOTOPEN;
}

std::vector<activeBoxInfo> ChestsOf(Player& player) {
  std::vector<activeBoxInfo> chests;
  for (const auto& chest : Table<MissionDataSet>().ActiveBoxList)
    chests.push_back({chest.id, StateOfChest(player, chest)});
  return chests;
}

void BeginDayOfMissions(Player& player) {
  BeginMissions(player, MISSIONTYPE_DAILY);
  player.State<MissionClaims>().chests.clear();
  player.summoner.token_3 = 0;
  player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.token_3 = 0}});
  player.Send(GameMessage_GCActiveBoxInfoPush{.boxes = ChestsOf(player)});
}

GameMessage_GCCommitMissionRET CommitMission(Player& player, const GameMessage_CGCommitMission& request) {
  const auto& table = Table<MissionDataSet>();
  const MissionTableData* mission = table.GetMissiont(request.missionid);
  if (!mission || StandingIn(player, *mission).status != MISSION_COMPLETE)
    return {.result = alreadyTaken, .missionid = *request.missionid};
  player.State<MissionClaims>().missions.insert(mission->id);

  rewardsInfo won;
  for (const RewardItem& reward : mission->rewardItem) {
    if (reward.showItem == CommonEnum::missionPoint) {
      Earn(player, reward.showItem, reward.showNum);
    } else {
      GiveItem(player, reward.showItem, reward.showNum, won);
    }
  }
  const TeamInfo leaderAlone{.heroes = {TeamDraft::Of(MainTeamOf(player)).GuidAt(leaderSlot)}};
  const HeroAttrInfo grown = mission->leaderexp > 0
                                 ? GiveExperience(player, leaderAlone, {.expLeader = mission->leaderexp}, won)
                                 : HeroAttrInfo{};
  for (const int id : mission->nextmissionid) PushMission(player, id);
  PushMissionNews(player);
  GameMessage_GCCommitMissionRET reply{.result = 0,
                                       .missionid = mission->id,
                                       .rewards = rewardsdata{.normal = won},
                                       .missionpoint = mission->activevalue,
                                       .boxopen = ChestsOf(player)};
  reply.heroattrinfo = grown;
  return reply;
}

GameMessage_GCOpenMissionBoxRET OpenChest(Player& player, const GameMessage_CGOpenMissionBox& request) {
  const ActiveBoxTableData* chest = Table<MissionDataSet>().GetActiveBox(request.boxindex);
  if (!chest || StateOfChest(player, *chest) != ACTIVEBOXSTATE_CANOPEN)
    return {.result = alreadyTaken, .boxindex = *request.boxindex};
  player.State<MissionClaims>().chests.insert(chest->id);
  rewardsInfo won;
  GiveBox(player, chest->dropbox, won);
  return {.result = 0, .rewards = rewardsdata{.normal = won}, .boxindex = chest->id};
}

}  // namespace

void BeginMissions(Player& player, MissionTypes type) {
  GameMessage_GCPushMissionDataRET news;
  for (const auto& mission : Table<MissionDataSet>().MissionList) {
    if (mission.missiontype != type) continue;
    player.State<MissionClaims>().missions.erase(mission.id);
    player.State<MissionProgress>().doneBefore[mission.id] = Done(player, Deed{mission.missionlogic});
    player.State<MissionProgress>().told[mission.id] = 0;
    news.missionInfo.push_back(StandingIn(player, mission));
  }
  player.Send(news);
}

bool MissionIsDone(Player& player, int missionId) {
  const auto* mission = Table<MissionDataSet>().GetMissiont(missionId);
  return mission && StandingIn(player, *mission).status == MISSION_COMPLETE;
}

void CountDeed(Player& player, Deed deed, int times) {
  Done(player, deed) += times;
  PushMissionNews(player);
}

void PushMission(Player& player, int missionId) {
  if (const auto* mission = Table<MissionDataSet>().GetMissiont(missionId))
    player.Send(GameMessage_GCPushMissionDataRET{.missionInfo = {StandingIn(player, *mission)}});
}

void AddMissionReplies(PracticeServer& server) {
  server.On<GameMessage_CGMissionData>([](Player& player, auto&) {
    GameMessage_GCMissionDataRET all{.result = 0, .boxopen = ChestsOf(player)};
    for (const auto& mission : Table<MissionDataSet>().MissionList)
      all.missionInfo.push_back(StandingIn(player, mission));
    MissionNews(player);  // none is left
    return all;
  });
  server.On<GameMessage_CGCommitMission>(CommitMission);
  server.On<GameMessage_CGOpenMissionBox>(OpenChest);
  server.AtNew(Period::Day, BeginDayOfMissions);
  server.AtNew(Period::Week, [](Player& player) { BeginMissions(player, MISSIONTYPE_WEEKLY); });
}

}  // namespace vextor::practice
