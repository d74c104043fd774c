// What carries a finished battle to its result window. The ways back to the city are in city/CityArgs.h.
#pragma once

#include <functional>
#include <optional>

#include "game/battle/BattleEnums.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"

namespace vextor {

struct LevelInfoData;

/// Lets a mode take over when the player leaves the rewards, in place of the result popup's own buttons.
using BattleEndEvent = std::function<void()>;

/// Of BattleEndNewWindow and BattleEndWindow.
struct BattleEndArg {
  bool IsWin() const { return result < BATTLE_FAIL; }

  int result = BATTLE_SUCESS;
  std::optional<SceneInfo> sceneInfo;
  std::optional<rewardsdata> rewards;
  std::optional<HeroAttrInfo> heroAttrInfo;
  int levelId = 0;  ///< without a row, the level of the battle mode is meant
  int addGold = 0;
  int addTowerGold = 0;  ///< counts only in the tower
  BattleEndModType battleEndModType = BattleEndModType::Normal;
  BattleEndEvent battleEndEvent;
  std::optional<rewardsdata> extraRewards;        ///< `normal`: the experience of onlookers; `extra`: more experience
  std::vector<LevelStarCondition> levelStarList;  ///< in the level's order; LSC_NONE where the star was missed
  int tryAgainSpend = 0;                          ///< the stamina for another attempt, where no level tells it

  const LevelInfoData* curLevelData = nullptr;  ///< set by OnBattleEndResult
};

/// Of GoldCoinBattleEndWindow.
struct GoldBattleEndArg {
  SceneInfo sceneinfo;
  SceneRewardInfo scenerewardinfo;
  int bossBlood = 0;  ///< the damage done, in percent of the boss's health
};

/// Of PlayerUpgrade: the player's level before and after.
struct LeaderLvUpWindowArg {
  int beforLv = 0;
  int afterLv = 0;
};

}  // namespace vextor
