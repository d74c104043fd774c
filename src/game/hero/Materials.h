// Heroes as material: which may be used up, and which the player should think twice about.
#pragma once

#include "game/common/Refusal.h"

namespace vextor {

class NormalHero;

/// Why this hero may not be used up.
Refusal WhyNotMaterial(const NormalHero& hero);

bool IsRareHero(const NormalHero& hero);

/// Armour or an accessory.
bool WearsEquipment(const NormalHero& hero);

/// The two heroes that are wasted on levels: the rabbit is meant for stars, the carp for skills.
enum class HeroDevelopSelectHeroEnum { Null, Rabbit, FancyCarp };
HeroDevelopSelectHeroEnum SpecialMaterialOf(const NormalHero& hero);

/// Whether it is one of those two, and the player has not asked to be left in peace about it for this game day.
bool NeedsReminder(const NormalHero& hero);
void SkipReminderToday(const NormalHero& hero);

}  // namespace vextor
