// The protocol's enums of hero.
#pragma once

#include <cstdint>

namespace vextor {

enum AttributesAddType : int32_t {
  AADDTYPE_NONE = 0,
  AADDTYPE_PRE = 1,
  AADDTYPE_NUM = 2,
  AADDTYPE_MAX = 3,
};

enum AttributesTypeEnum : int32_t {
  ATE_NONE = 0,
  ATE_MAXHP = 1,
  ATE_ATTACK = 2,
  ATE_SPEED = 3,
  ATE_DEFENCE = 4,
  ATE_CRIRATE = 5,
  ATE_CRIDAMAGE = 6,
  ATE_EXCEPTIONRATE = 7,
  ATE_EXCEPTIONRESIST = 8,
  ATE_MAX = 9,
};

enum HeroBehaviorEnum : int32_t {
  HBE_NONE = 0,
  HBE_FIGHT = 1,
  HBE_LEVELUP = 2,
  HBE_STARTUP = 3,
  HBE_AWAKEN = 4,
  HBE_COMBINE = 5,
  HBE_DONATE = 6,
};

enum HeroFaction : int32_t {
  FACTION_NONE = 0,
  FACTION_HUMAN = 1,
  FACTION_EAST_DIFU = 2,
  FACTION_WEST_DIYU = 3,
  FACTION_EAST_XIANJING = 4,
  FACTION_WEST_SHENJIE = 5,
};

enum HeroLockType : int32_t {
  HeroLockType_unlock = 0,
  HeroLockType_lock = 1,
};

enum HeroQuality : int32_t {
  HQ_NONE = 0,
  HQ_N = 3,
  HQ_R = 4,
  HQ_SR = 5,
  HQ_SSR = 6,
  HQ_UR = 7,
};

enum HeroSpecialTypeEnum : int32_t {
  HSTE_NORMAL = 0,
  HSTE_EVOLVE = 1,
  HSTE_SKILL = 2,
  HSTE_EXP = 3,
  HSTE_EXPPLUS = 4,
};

enum HeroTypeEnum : int32_t {
  HERO_TYPE_NONE = 0,
  HERO_TYPE_LEADER = 1,
  HERO_TYPE_NORMAL = 2,
  HERO_TYPE_GODBEAST = 3,
  HERO_TYPE_ENEMY = 4,
  HERO_TYPE_SUMMONED = 5,
  HERO_TYPE_MAX = 6,
};

enum NormalHeroSkillType : int32_t {
  NHKT_active = 0,
  NHKT_passive = 1,
};

enum OptEquipType : int32_t {
  OET_EQUIP = 0,
  OET_EQUIP_DESTORY = 1,
  OET_EQUIP_UNEQUIP = 2,
};

}  // namespace vextor
