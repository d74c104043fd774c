// An owned hero, and the attributes that all units have.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

/// An attribute in whole numbers, by its sources.
struct IntAbilityScore {
  Optional<1, int32_t> baseVal;   // from level, stars and growth
  Optional<2, int32_t> equipVal;  // from what is worn
  Undeclared undeclared;
};

/// The same for an attribute in percent.
struct FloatAbilityScore {
  Optional<1, float> baseVal;
  Optional<2, float> equipVal;
  Undeclared undeclared;
};

/// The attributes of a hero, leader or guardian beast.
struct HeroAttr {
  Optional<1, IntAbilityScore> Attack;
  Optional<2, IntAbilityScore> Defence;
  Optional<3, IntAbilityScore> MaxHp;
  Optional<4, IntAbilityScore> Speed;
  Optional<5, FloatAbilityScore> CriRate;
  Optional<6, FloatAbilityScore> CriDamage;
  Optional<7, FloatAbilityScore> ExceptionRate;    // effect hit rate
  Optional<8, FloatAbilityScore> ExceptionResist;  // effect resistance
  Optional<9, int32_t> InitHp;                     // health in the expedition: 0 full, below 0 dead
  Optional<10, int32_t> InitHp_SecretArea;         // the same in the secret area
  Undeclared undeclared;
};

/// One bonus to an attribute.
struct AttrData {
  Optional<1, int32_t> propertytype;  // AttributesTypeEnum
  Optional<2, int32_t> addtype;       // AttributesAddType
  Optional<3, int32_t> value;
  Undeclared undeclared;
};

/// One hero that a player owns.
struct HeroInfo {
  Optional<1, int64_t> playerguid;  // the owner; another player's for an assist hero
  Optional<2, int32_t> config_id;   // a row of the hero table
  Optional<3, int64_t> guid;
  Optional<4, HeroAttr> attr;
  Optional<5, int32_t> level;
  Optional<6, int64_t> exp;  // within the current level
  Optional<7, int32_t> star_level;
  Repeated<8, int32_t> skill_levels;  // by slot; a skill's id is its group * 100 + this
  Optional<9, int32_t> faction;
  Repeated<10, int64_t> equip_armor;      // guids
  Repeated<11, int64_t> equip_accessory;  // guids
  Repeated<12, suitAttr> suit_info;
  Repeated<13, int32_t> accessory_talentid;        // the accessories' talents
  Repeated<14, int32_t> accessory_talentid_awake;  // the same for an awakened form
  Repeated<15, equipInfo> equipList;               // what it wears, in full
  Optional<16, int32_t> SecretAreaUsed;            // not 0: has fought in the current run
  Optional<17, int32_t> SecretAreaExpedition;      // 1: away exploring
  Optional<18, int32_t> fashion_id;                // its skin
  Repeated<19, AttrData> awakeList;                // bonuses of the awakening steps done
  Optional<20, int32_t> awakeTimes;                // awakening steps done
  Optional<21, int32_t> islock;                    // HeroLockType
  Undeclared undeclared;
};

}  // namespace vextor
