// What the hero windows ask of tables and mirror together.
#pragma once

#include <array>

#include "game/unit/ServerHeroData.h"

namespace vextor {

struct HeroAwakeContentDataTable;

/// The six parts of armour, then the accessory; null for an empty place.
std::array<EquipPtr, 7> CollectHeroEquip(const NormalHero& hero);

/// The grade of the best that a hero can reach of the attribute at a place of the list, counted from 1; -1 for none.
int GetHeroPropertyLV(int heroId, int position);

struct LearntSkill {
  bool operator==(const LearntSkill&) const = default;

  int id = 0, level = 0;
};

/// By slot, without the slots that are empty or not learnt.
std::vector<LearntSkill> LearntSkills(const NormalHero& hero);

struct AwakeMaterial {
  bool operator==(const AwakeMaterial&) const = default;

  int id = 0;
  int64_t held = 0;
  int needed = 0;
};

/// What a step of an awakening uses up. Of a material that is named twice, the later amount counts.
std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeContentDataTable& step);

}  // namespace vextor
