// What other subjects of the practice server need of story levels.
#pragma once

#include "game/battle/BattleMessages.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// Marks the level as passed and pays its rewards, `times` over but for those of the first victory. Every mode's result
/// takes its share of this one.
GameMessage_GCLeaveSceneRET WinLevel(Player& player, const LevelInfoData& level, const TeamInfo& team,
                                     const GameBattle_Statistics& statistics = {}, int times = 1);
GameMessage_GCLeaveSceneRET LoseLevel(Player& player, const LevelInfoData& level);

/// Which of the level's three stars a won fight has earned; LSC_NONE where it has missed one.
std::vector<LevelStarCondition> StarsEarned(const LevelInfoData& level, const GameBattle_Statistics& statistics);

/// What a fight costs, and how often it pays: a level with all its stars can be fought for the double price.
struct FightPrice {
  FightPrice(const LevelInfoData& level, bool doubled);

  int stamina = 0, times = 1;
};

/// Before the next fight is paid for. The client never knew of one that has no end, and what it has cost comes back.
void ForgetAttempt(Player& player);

/// Names the level that GiveUpLevel will pay back; 0 for a fight that has cost nothing.
void AttemptLevel(Player& player, int levelId, int staminaPaid);

/// Who gives up has lost, and asks for no result.
void GiveUpLevel(Player& player);

}  // namespace vextor::practice
