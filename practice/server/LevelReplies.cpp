// Story levels. The client fights them by itself; the server takes the stamina and believes the outcome.
#include "game/common/CommonEnum.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Replies.h"
#include "practice/server/Spoils.h"

namespace vextor::practice {
namespace {

constexpr int levelFailure = 1, levelLacksStamina = 1103, levelLocked = 1201;

/// The level that the role entered last.
struct LevelAttempt {
  int levelId = 0;
  TeamInfo team;
  std::optional<GameMessage_GCLeaveSceneRET> outcome;  ///< a client that reconnects asks again, and is paid once
};

GameMessage_GCEnterSceneRET EnterLevel(Player& player, const GameMessage_CGEnterScene& request) {
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.config_id);
  if (!level) return {.result = levelLocked};
  if (!Pay(player, CommonEnum::StaminaId, level->physical)) return {.result = levelLacksStamina};
  const TeamInfo& team = Belongings::Of(player).teams.front();
  player.State<LevelAttempt>() = {level->id, team};
  return {.stamina = *player.summoner.stamina,
          .config_id = level->id,
          .teamherodata = request.teamherodata,
          .team_info = team};
}

/// Of the many conditions, the practice levels use those that count the fallen.
std::vector<LevelStarCondition> StarsEarned(const LevelInfoData& level, const GameBattle_Statistics& statistics) {
  const int fallen = statistics.playerStats.empty() ? 0 : *statistics.playerStats.front().deadNum;
  const auto judge = [fallen](int condition, const std::vector<int>& parameters) {
    const bool met = condition == LSC_WIN || (condition == LSC_ZERO_DIE && fallen == 0) ||
                     (condition == LSC_HERO_NOT_SURVIVE_LE && !parameters.empty() && fallen <= parameters.front());
    return met ? static_cast<LevelStarCondition>(condition) : LSC_NONE;
  };
  return {judge(level.require1, level.parameter1), judge(level.require2, level.parameter2),
          judge(level.require3, level.parameter3)};
}

SceneInfo& StandingWith(Player& player, const LevelInfoData& level) {
  auto& scenes = Belongings::Of(player).scenes;
  const auto known = std::ranges::find_if(scenes, [&](const SceneInfo& scene) { return scene.config_id == level.id; });
  if (known != scenes.end()) return *known;
  return scenes.emplace_back(SceneInfo{.config_id = level.id, .scene_state = SCENE_STATE_UNLOCK});
}

GameMessage_GCLeaveSceneRET WinLevel(Player& player, const LevelInfoData& level, const TeamInfo& team,
                                     const GameBattle_Statistics& statistics) {
  SceneInfo& scene = StandingWith(player, level);
  rewardsInfo won;
  if (!level.goldDrop.empty()) GiveItem(player, CommonEnum::GoldId, level.goldDrop.front(), won);
  if (scene.scene_state != SCENE_STATE_FINISH) {
    GiveBox(player, level.firsDrop, won);
    if (level.passbox > 0) scene.box_state = BOX_STATUS_MAY;
  }
  GiveBox(player, level.dropId, won);
  const HeroAttrInfo units = GiveExperience(player, team, level, won);

  const auto stars = StarsEarned(level, statistics);
  scene.scene_state = SCENE_STATE_FINISH;
  scene.finish_mod = INSTANCE_FINISH_SINGLE;
  scene.star = std::max<int>(scene.star, std::ssize(stars) - std::ranges::count(stars, LSC_NONE));
  return {.sceneinfo = scene,
          .scenerewardinfo = SceneRewardInfo{BATTLE_SUCESS, rewardsdata{.normal = won}, units},
          .star_conditions = stars};
}

/// A lost fight costs only one point of stamina.
GameMessage_GCLeaveSceneRET LoseLevel(Player& player, const LevelInfoData& level) {
  Earn(player, CommonEnum::StaminaId, std::max(0, level.physical - 1));
  return {.sceneinfo = StandingWith(player, level), .scenerewardinfo = SceneRewardInfo{BATTLE_FAIL}};
}

GameMessage_GCLeaveSceneRET LeaveLevel(Player& player, const GameMessage_CGLeaveScene& request) {
  LevelAttempt& attempt = player.State<LevelAttempt>();
  const auto* level = Table<LevelDataSet>().GetLevelInfo(attempt.levelId);
  if (!level || level->id != request.config_id) return {.result = levelFailure};
  if (!attempt.outcome) {
    attempt.outcome = request.result == SCENE_STATE_FINISH ? WinLevel(player, *level, attempt.team, request.stat)
                                                           : LoseLevel(player, *level);
  }
  return *attempt.outcome;
}

}  // namespace

void AddLevelReplies(PracticeServer& server) {
  server.On<GameMessage_CGEnterScene>(EnterLevel);
  server.On<GameMessage_CGLeaveScene>(LeaveLevel);
}

}  // namespace vextor::practice
