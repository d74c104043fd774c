// The fixed numbers of a battle. FighterRecords.h tells who stands at which position.
#pragma once

#include <optional>

#include "game/battle/BattleEnums.h"

namespace vextor {

struct BattleConst {
  static constexpr int MAX_HERO_NUM_INBATTLE = 20;
  static constexpr int LEFT_LEADER_POS = 1, RIGHT_LEADER_POS = 11;
  static constexpr int LEFT_GODBEAST_POS = 2, RIGHT_GODBEAST_POS = 12;
  static constexpr int LEFT_HERO_POS_4 = 6;
  static constexpr int LEFT_SUMMONED_POS = 7;
  static constexpr int GOD_ID = 1001, GOD_POS = 101;
  static constexpr int WEATHER_ID = 1002, WEATHER_POS = 102;
  static constexpr int NEUTRAL_ID = 1003, NEUTRAL_POS = 103;
  static constexpr int ENEMY_OWNER_GUID = 999;

  static constexpr int SKILL_SLOT = 4, BATTLE_SKILL_DISPLAY_SLOT = 4;

  // Drawing orders.
  static constexpr int BACK_LAYER = -200, DEFAULT_LAYER = 0, BEFORE_LAYER = 200;
  static constexpr int HP_BAR_LAYER = 1, SKILL_POP_LAYER = 2000, DAMAGE_LAYER = 3000, BUFF_LAYER = 4000;

  static constexpr int MAX_TIME = 250;

  // Seconds.
  static constexpr float BronTime = 1;  ///< the fighters' entrance
  static constexpr float LOADING_PROGRESS_TIME = 0.3f, LOGIN_TO_MAINCITY_PROGRESS_TIME = 0.3f;

  /// The time scale of a speed; none for what is no speed.
  static constexpr std::optional<float> battleSpeed(BattleSpeedType type) {
    if (type == BattleSpeedType::BattleSpeed_1) return 1.f;
    if (type == BattleSpeedType::BattleSpeed_2) return 1.5f;
    return {};
  }
};

}  // namespace vextor
