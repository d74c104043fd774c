// Story levels. The client fights them by itself; the server takes the stamina and believes the outcome.
#include "practice/server/LevelReplies.h"

#include "game/common/CommonEnum.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "game/tutorial/TutorialMessages.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/Belongings.h"
#include "practice/server/DutyReplies.h"
#include "practice/server/Fighters.h"
#include "practice/server/MissionReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Townsfolk.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

/// The level that the role entered last.
struct LevelAttempt {
  // Zero means that no level has been entered, and ForgetAttempt then gives nothing back.
  int levelId = 0;
  int staminaPaid = 0, times = 1;
  TeamInfo team;
  std::optional<GameMessage_GCLeaveSceneRET> outcome;  ///< a client that reconnects asks again, and is paid once
};

/// Guests and the story's own heroes fight in the places of others, who learn nothing.
TeamInfo WithoutReplaced(TeamInfo team, const LevelInfoData& level, const TeamHeroData& guests) {
  // A vacated place holds 0 rather than being removed, so the other heroes keep their positions.
  // Places past the end of the team are ignored.
  const auto vacate = [&](int place) {
    if (place < std::ssize(team.heroes)) team.heroes[place] = 0;
  };
  if (guests.assistfriend.Has()) vacate(guests.assistheropos);
  // The table counts positions from 1, while the guest's place above counts from 0: a
  // storyheroposition of 3 clears heroes[2].
  if (level.storyhero > 0) vacate(level.storyheroposition - 1);
  return team;
}

GameMessage_GCEnterSceneRET EnterLevel(Player& player, const GameMessage_CGEnterScene& request) {
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.config_id);
  if (!level) return {.result = levelLocked};
  // An unsettled earlier attempt returns its stamina before the new price is asked, so that
  // stamina can help to pay it. This comes after the lookup, so an unknown level leaves the
  // earlier attempt alone.
  ForgetAttempt(player);
  const FightPrice price(*level, request.multiplicity);
  if (!Pay(player, CommonEnum::StaminaId, price.stamina)) return {.result = noStamina};
  TeamHeroData guests = request.teamherodata;
  BorrowHero(player, guests);
  const TeamInfo& team = MainTeamOf(player);
  // The attempt remembers the team with the replaced heroes left out, for the spoils later, while
  // the reply carries the full team.
  player.State<LevelAttempt>() = {level->id, price.stamina, price.times, WithoutReplaced(team, *level, guests)};
  return {.stamina = *player.summoner.stamina,
          .config_id = level->id,
          .teamherodata = guests,
          .team_info = team,
          .multiplicity = request.multiplicity};
}

// A level without a record gets one here, as unlocked and with no stars, so merely asking adds it
// to the player's scenes.
SceneInfo& StandingWith(Player& player, const LevelInfoData& level) {
  auto& scenes = Belongings::Of(player).scenes;
  const auto known = std::ranges::find_if(scenes, [&](const SceneInfo& scene) { return scene.config_id == level.id; });
  if (known != scenes.end()) return *known;
  return scenes.emplace_back(SceneInfo{.config_id = level.id, .scene_state = SCENE_STATE_UNLOCK});
}

GameMessage_GCLeaveSceneRET LeaveLevel(Player& player, const GameMessage_CGLeaveScene& request) {
  LevelAttempt& attempt = player.State<LevelAttempt>();
  const auto* level = Table<LevelDataSet>().GetLevelInfo(attempt.levelId);
  // The outcome is settled for the level that was entered, and a request naming another is
  // refused.
  if (!level || level->id != request.config_id) return {.result = failed};
  // Giving up stores a defeat as the outcome, so the block below is skipped and the defeat is
  // returned. If an outcome is already there, it stays, whatever result the client now reports.
  if (request.result != SCENE_STATE_FINISH) GiveUpLevel(player);
  if (!attempt.outcome) {
    attempt.outcome = WinLevel(player, *level, attempt.team, request.stat, attempt.times);
    CountDeed(player, Deed::BattleWon);
  }
  return *attempt.outcome;
}

GameMessage_GCReqSceneBoxRET OpenPassBox(Player& player, const GameMessage_CGReqSceneBox& request) {
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.levelid);
  if (!level || StandingWith(player, *level).box_state != BOX_STATUS_MAY) return {.result = failed};
  // Marked as opened before the goods are given; a second request then fails the check above.
  // WinLevel makes the box ready on the first win.
  StandingWith(player, *level).box_state = BOX_STATUS_ALREADY;
  rewardsInfo won;
  GiveBox(player, level->passbox, won);
  return {.levelid = level->id, .rewards = rewardsdata{.normal = won}};
}

struct StarBoxes {
  std::vector<chapterstarboxinfo> All() const {
    std::vector<chapterstarboxinfo> all;
    for (const auto& [id, box] : states) all.push_back({id, box[0], box[1], box[2]});
    return all;
  }

  std::map<int, std::array<int, 3>> states;  ///< by the row of the chapter's stars
};

GameMessage_GCGetChapterStarBoxRewardRET OpenStarBox(Player& player,
                                                     const GameMessage_CGGetChapterStarBoxReward& request) {
  const auto& table = Table<LevelDataSet>();
  const ChapterStarData* row = table.GetChapterStarDataById(request.chapterid);
  if (!row || request.starlvid < 1 || request.starlvid > std::ssize(row->starList)) return {.result = failed};
  // The request counts boxes from 1 and the lists from 0, so starlvid 2 reads starList[1].
  const int box = request.starlvid - 1;
  int stars = 0;
  // Adds up the best stars of the levels in the same group and difficulty. With 11 stars a box
  // that needs 12 is refused, with 12 it opens.
  for (const auto* level : table.GetChapterLevelList(row->groupId, row->difficultyType))
    stars += StandingWith(player, *level).star;
  StarBoxes& boxes = player.State<StarBoxes>();
  // A chapter asked for the first time gets a row of zeros here, even if the request is then
  // refused.
  int& state = boxes.states[row->id][box];
  if (stars < row->starList[box] || state == BOX_STATUS_ALREADY) return {.result = failed};
  state = BOX_STATUS_ALREADY;
  player.Send(GameMessage_GCChapterBoxInfoPushRET{.boxes = boxes.All()});
  rewardsInfo won;
  GiveBox(player, row->rewardList[box], won);
  return {.rewards = rewardsdata{.normal = won}};
}

/// Has heard the first chapter to its end, and has twelve stars on its map.
void AddWayfarer(PracticeServer& server) {
  Player& wayfarer = CreateRole(server.AccountOf("wayfarer"), Translated("远行客"));
  wayfarer.summoner.level = 12;
  wayfarer.summoner.checkpoint = 199;
  auto& passed = wayfarer.State<Habits>().passed;
  const std::map<int, int> stars{{10104, 3}, {10105, 3}, {10111, 3}, {10112, 3}, {10113, 2}, {10114, 2}, {10115, 2}};
  for (const auto& [level, count] : stars) {
    passed.push_back(
        {.config_id = level, .scene_state = SCENE_STATE_FINISH, .finish_mod = INSTANCE_FINISH_SINGLE, .star = count});
  }
  // The map sorts by level id, so the last one passed is 10115, and its box waits to be opened.
  passed.back().box_state = BOX_STATUS_MAY;
}

}  // namespace

/// Of the many conditions, the practice levels use those that count the fallen.
std::vector<LevelStarCondition> StarsEarned(const LevelInfoData& level, const GameBattle_Statistics& statistics) {
  // Statistics without any player count as nobody fallen; otherwise the first entry decides.
  const int fallen = statistics.playerStats.empty() ? 0 : *statistics.playerStats.front().deadNum;
  const auto judge = [fallen](int condition, const std::vector<int>& parameters) {
    // A condition outside these three counts as not met. With one fallen, LSC_ZERO_DIE fails,
    // while LSC_HERO_NOT_SURVIVE_LE with a parameter of 2 is met.
    const bool met = condition == LSC_WIN || (condition == LSC_ZERO_DIE && fallen == 0) ||
                     (condition == LSC_HERO_NOT_SURVIVE_LE && !parameters.empty() && fallen <= parameters.front());
    return met ? static_cast<LevelStarCondition>(condition) : LSC_NONE;
  };
  return {judge(level.require1, level.parameter1), judge(level.require2, level.parameter2),
          judge(level.require3, level.parameter3)};
}

GameMessage_GCLeaveSceneRET WinLevel(Player& player, const LevelInfoData& level, const TeamInfo& team,
                                     const GameBattle_Statistics& statistics, int times) {
  SceneInfo& scene = StandingWith(player, level);
  rewardsInfo won;
  // Has to run before the state is set to finished below, since that state is what tells a first
  // win from a repeated one.
  if (scene.scene_state != SCENE_STATE_FINISH) {
    GiveBox(player, level.firsDrop, won);
    if (level.passbox > 0) scene.box_state = BOX_STATUS_MAY;
  }
  const HeroAttrInfo units = GiveSpoils(player, team, level, won, times);

  const auto stars = StarsEarned(level, statistics);
  scene.scene_state = SCENE_STATE_FINISH;
  scene.finish_mod = INSTANCE_FINISH_SINGLE;
  // Stars are the conditions met, and the best result stays. With one of three unmet, 3 - 1 = 2,
  // which raises a former 1 but leaves a former 3.
  scene.star = std::max<int>(scene.star, std::ssize(stars) - std::ranges::count(stars, LSC_NONE));
  CountVictoryForDuty(player, level.id);
  return {.sceneinfo = scene,
          .scenerewardinfo = SceneRewardInfo{BATTLE_SUCESS, rewardsdata{.normal = won}, units},
          .star_conditions = stars};
}

// The player's standing with the level is reported unchanged, so a defeat takes away no stars won
// before.
GameMessage_GCLeaveSceneRET LoseLevel(Player& player, const LevelInfoData& level) {
  return {.sceneinfo = StandingWith(player, level), .scenerewardinfo = SceneRewardInfo{BATTLE_FAIL}};
}

FightPrice::FightPrice(const LevelInfoData& level, bool doubled) : stamina(level.physical) {
  // A level without a raised price can't be doubled. With physical 6 and raisephysical 12, a
  // doubled fight costs 12 and counts twice; with raisephysical 0 it costs 6 as usual.
  if (!doubled || level.raisephysical == 0) return;
  stamina = level.raisephysical;
  times = 2;
}

void ForgetAttempt(Player& player) {
  // The record is emptied as it is read, so calling this twice gives the stamina back once. An
  // attempt with an outcome is settled and returns nothing.
  const LevelAttempt attempt = std::exchange(player.State<LevelAttempt>(), {});
  if (!attempt.outcome && attempt.levelId > 0) Earn(player, CommonEnum::StaminaId, attempt.staminaPaid);
}

// Replaces the record without giving back what an earlier one had paid; a caller who wants that
// calls ForgetAttempt first. The team stays empty and times stays 1.
void AttemptLevel(Player& player, int levelId, int staminaPaid) {
  player.State<LevelAttempt>() = {levelId, staminaPaid};
}

void GiveUpLevel(Player& player) {
  LevelAttempt& attempt = player.State<LevelAttempt>();
  const auto* level = Table<LevelDataSet>().GetLevelInfo(attempt.levelId);
  // An outcome already stored stops this, so stamina isn't given back after a win or a second time
  // after a defeat.
  if (!level || attempt.outcome) return;
  GiveBackStamina(player, attempt.staminaPaid);
  attempt.outcome = LoseLevel(player, *level);
}

void AddLevelReplies(PracticeServer& server) {
  AddWayfarer(server);
  server.On<GameMessage_CGCheckPoint>([](Player& player, auto& request) {
    // The checkpoint never goes back: at 199, a request for 150 is answered with 199.
    player.summoner.checkpoint = std::max<int>(player.summoner.checkpoint, request.checkpoint);
    return GameMessage_GCCheckPointRET{.result = 0, .checkpoint = *player.summoner.checkpoint};
  });
  server.On<GameMessage_CGFetchChapter>([](Player& player, auto&) {
    return GameMessage_GCFetchChapterRET{.chapterstarboxinfo = player.State<StarBoxes>().All()};
  });
  server.On<GameMessage_CGReqSceneBox>(OpenPassBox);
  server.On<GameMessage_CGGetChapterStarBoxReward>(OpenStarBox);
  server.On<GameMessage_CGEnterScene>(EnterLevel);
  server.On<GameMessage_CGLeaveScene>(LeaveLevel);
}

}  // namespace vextor::practice
