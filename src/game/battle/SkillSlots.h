// A fighter's four skill slots: what each holds, whether it can be used now, and what a tip says of it.
// Slots count from 1.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/battle/SkillTables.h"

namespace vextor {

struct BattleHeroInfo;
struct GameBattle_RoundStart;

/// The active skill, or else the passive one; 0 for an empty slot.
int SkillInSlot(const BattleHeroInfo& hero, int slot);

/// In rounds; 0 for a skill that is ready.
int CoolDownOf(const BattleHeroInfo& hero, int skillId);

/// The skills of its row's groups, at the levels that it has.
std::vector<int> SkillsOfRow(const BattleHeroInfo& hero);

/// Those that its popup lists.
std::vector<int> ListedSkills(const BattleHeroInfo& hero);

struct SkillUse {
  bool usable = false;
  bool masked = false;  ///< it rests, or its condition does not hold
  int64_t cost = 0;     ///< in the team's energy; below 0 it gives some
  bool waived = false;  ///< the cost is not asked for in this round
  bool affordable = true;
};

/// Of the fighter whose turn it is.
SkillUse UseOf(const SkillTableData& skill, const GameBattle_RoundStart& round, int energy);

enum class SkillBlock { None, Silenced, Forgotten };

/// By the states that the fighter is in.
SkillBlock BlockOf(const std::vector<int>& states, int slot, bool isPassive);

struct SkillDetails {
  int id = 0;
  std::string name, text;  ///< a leader's text ends with the talents that strengthen the skill
  int coolDown = 0, gainSp = 0;
};

/// None for a skill without a row.
std::optional<SkillDetails> DescribeSkill(const BattleHeroInfo& hero, int skillId);
std::optional<SkillDetails> DescribeSlot(const BattleHeroInfo& hero, int slot);

/// A line for each talent that strengthens the skill, each after a line break.
std::string CheckLeaderTalent(int skillId, const BattleHeroInfo& leader);

}  // namespace vextor
