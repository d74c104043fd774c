// A battle that an asset describes in place of a team and a level: the introduction, a hero's trial, an experiment.
#pragma once

#include <array>
#include <map>
#include <optional>

#include "engine/Result.h"
#include "game/battle/BattleMessages.h"

namespace vextor {

/// The fields are the members of "Test/name.json".
struct TestBattle {
  struct Fighter {
    int heroid = 0;          ///< the entry counts only above 0
    int FashionId = 0;       ///< 0: that of its row
    std::vector<int> Skill;  ///< in place of its row's
    float MaxHp = 0, Attack = 0, Defence = 0, CriRate = 0, CriDamage = 0, ExceptionRate = 0, ExceptionResist = 0;
    float Speed = 0;
    std::vector<int> Talents, EquipSuit, ExtraPassiveSkill;
  };

  struct Weather {
    int weatherId = 0, weatherType = 0, skill_1 = 0, skill_2 = 0;
    std::vector<int> weatherChangeRound_1, weatherChangeRound_2;  ///< from and to
  };

  static Result<TestBattle> Read(std::string_view json);

  /// Fails for a hero or a level that the tables lack.
  Result<GameBattle_Init> StartRecord() const;

  std::map<std::string, Fighter> Hero;  ///< by position: "M1" to "M20"
  int LevelDataId = 0;                  ///< its rules and waves, in place of the fighters on the right
  int BattleGroup = 0;                  ///< only waves
  bool SkillMax = false;  ///< the member is there, whatever it holds: skills are of level 1, not the highest
  std::optional<std::array<int, 2>> InitSP;  ///< by side
  std::optional<std::array<int, 2>> TeamAI;  ///< up to position 6, and beyond
  std::optional<Weather> WeatherSkill;
  int BackGround = 10001;
};

}  // namespace vextor
