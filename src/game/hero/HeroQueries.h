// What the hero windows ask of tables and mirror together.
#pragma once

#include <array>

#include "game/hero/ServerHeroData.h"

namespace vextor {

struct HeroAwakeContentDataTable;
struct HeroAwakeDataTable;

/// Empty for an id that the table lacks.
std::string HeroNameById(int heroId);

/// The best first: by star, quality, level and config id.
void SortForList(std::vector<HeroPtr>& heroes);
void SortForList(std::vector<LeaderPtr>& leaders);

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

// What an awakening, or one step of it, uses up. Of a material that is named twice, the later amount counts.
std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeDataTable& awakening);
std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeContentDataTable& step);

}  // namespace vextor
