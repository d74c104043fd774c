// The protocol's records of hero.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

struct AttrData {
  Optional<1, int32_t> propertytype;
  Optional<2, int32_t> addtype;
  Optional<3, int32_t> value;
  Undeclared undeclared;
};

struct FloatAbilityScore {
  Optional<1, float> baseVal;
  Optional<2, float> equipVal;
  Undeclared undeclared;
};

struct IntAbilityScore {
  Optional<1, int32_t> baseVal;
  Optional<2, int32_t> equipVal;
  Undeclared undeclared;
};

struct HeroAttr {
  Optional<1, IntAbilityScore> Attack;
  Optional<2, IntAbilityScore> Defence;
  Optional<3, IntAbilityScore> MaxHp;
  Optional<4, IntAbilityScore> Speed;
  Optional<5, FloatAbilityScore> CriRate;
  Optional<6, FloatAbilityScore> CriDamage;
  Optional<7, FloatAbilityScore> ExceptionRate;
  Optional<8, FloatAbilityScore> ExceptionResist;
  Optional<9, int32_t> InitHp;
  Optional<10, int32_t> InitHp_SecretArea;
  Undeclared undeclared;
};

struct HeroInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> config_id;
  Optional<3, int64_t> guid;
  Optional<4, HeroAttr> attr;
  Optional<5, int32_t> level;
  Optional<6, int64_t> exp;
  Optional<7, int32_t> star_level;
  Repeated<8, int32_t> skill_levels;
  Optional<9, int32_t> faction;
  Repeated<10, int64_t> equip_armor;
  Repeated<11, int64_t> equip_accessory;
  Repeated<12, suitAttr> suit_info;
  Repeated<13, int32_t> accessory_talentid;
  Repeated<14, int32_t> accessory_talentid_awake;
  Repeated<15, equipInfo> equipList;
  Optional<16, int32_t> SecretAreaUsed;
  Optional<17, int32_t> SecretAreaExpedition;
  Optional<18, int32_t> fashion_id;
  Repeated<19, AttrData> awakeList;
  Optional<20, int32_t> awakeTimes;
  Optional<21, int32_t> islock;
  Undeclared undeclared;
};

}  // namespace vextor
