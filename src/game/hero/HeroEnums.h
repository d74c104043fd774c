// The numbers that heroes, leaders and guardian beasts share with the tables.
#pragma once

#include <array>
#include <cstdint>

namespace vextor {

/// The eight attributes of a unit. The four rates are percentages. HeroAttr numbers its fields otherwise.
enum AttributesTypeEnum : int32_t {
  ATE_NONE = 0,
  ATE_MAXHP = 1,
  ATE_ATTACK = 2,
  ATE_SPEED = 3,
  ATE_DEFENCE = 4,
  ATE_CRIRATE = 5,
  ATE_CRIDAMAGE = 6,
  ATE_EXCEPTIONRATE = 7,    // effect hit rate
  ATE_EXCEPTIONRESIST = 8,  // effect resistance
  ATE_MAX = 9,
};

/// The attributes as every screen lists them: defence before speed.
inline constexpr std::array displayedAttributes{ATE_MAXHP,   ATE_ATTACK,    ATE_DEFENCE,       ATE_SPEED,
                                                ATE_CRIRATE, ATE_CRIDAMAGE, ATE_EXCEPTIONRATE, ATE_EXCEPTIONRESIST};

/// The one at a place of that list, counted from 1; ATE_NONE outside.
constexpr AttributesTypeEnum AttributeAtPlace(int place) {
  return place >= 1 && place <= std::ssize(displayedAttributes) ? displayedAttributes[place - 1] : ATE_NONE;
}

/// How a bonus applies.
enum AttributesAddType : int32_t {
  AADDTYPE_NONE = 0,
  AADDTYPE_PRE = 1,  // as a percentage
  AADDTYPE_NUM = 2,  // as a flat amount
  AADDTYPE_MAX = 3,
};

/// The kinds of unit; the hero table's heroType.
enum HeroTypeEnum : int32_t {
  HERO_TYPE_NONE = 0,
  HERO_TYPE_LEADER = 1,
  HERO_TYPE_NORMAL = 2,
  HERO_TYPE_GODBEAST = 3,
  HERO_TYPE_ENEMY = 4,
  HERO_TYPE_SUMMONED = 5,
  HERO_TYPE_MAX = 6,
};

/// A hero's rarity; the hero table's colorQuality.
enum HeroQuality : int32_t {
  HQ_NONE = 0,
  HQ_N = 3,
  HQ_R = 4,
  HQ_SR = 5,
  HQ_SSR = 6,
  HQ_UR = 7,
};

/// The realm that a unit comes from.
enum HeroFaction : int32_t {
  FACTION_NONE = 0,
  FACTION_HUMAN = 1,
  FACTION_EAST_DIFU = 2,
  FACTION_WEST_DIYU = 3,
  FACTION_EAST_XIANJING = 4,
  FACTION_WEST_SHENJIE = 5,
};

/// Heroes that exist to be fed to others. Only the first two kinds can gain stars.
enum HeroSpecialTypeEnum : int32_t {
  HSTE_NORMAL = 0,
  HSTE_EVOLVE = 1,
  HSTE_SKILL = 2,    // raises a skill of any hero
  HSTE_EXP = 3,      // gives more experience
  HSTE_EXPPLUS = 4,  // gives still more
};

/// What a skill slot holds.
enum NormalHeroSkillType : int32_t {
  NHKT_active = 0,
  NHKT_passive = 1,
};

/// A locked hero can't be used as material.
enum HeroLockType : int32_t {
  HeroLockType_unlock = 0,
  HeroLockType_lock = 1,
};

/// What becomes of equipment that is displaced, or whose wearer is consumed.
enum OptEquipType : int32_t {
  OET_EQUIP = 0,          // there is none
  OET_EQUIP_DESTORY = 1,  // it is destroyed
  OET_EQUIP_UNEQUIP = 2,  // it returns to the bag, at a cost
};

/// What can be done with a hero. No message carries it.
enum HeroBehaviorEnum : int32_t {
  HBE_NONE = 0,
  HBE_FIGHT = 1,
  HBE_LEVELUP = 2,
  HBE_STARTUP = 3,
  HBE_AWAKEN = 4,
  HBE_COMBINE = 5,
  HBE_DONATE = 6,
};

}  // namespace vextor
