// The protocol's records of battle.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct AttrDetail {
  Optional<1, float> baseVal;
  Optional<2, float> equipVal;
  Undeclared undeclared;
};

struct BattleGodBeastInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> race;
  Optional<3, int32_t> faction;
  Optional<6, int32_t> godbeastCore;
  Optional<7, int32_t> spMax;
  Repeated<8, int32_t> spRecover;
  Optional<9, int32_t> spInit;
  Undeclared undeclared;
};

struct BattleHeroAttr {
  Optional<1, int32_t> Attack;
  Optional<2, int32_t> Defence;
  Optional<3, int32_t> MaxHp;
  Optional<4, int32_t> Speed;
  Optional<5, float> CriRate;
  Optional<6, float> CriDamage;
  Optional<10, float> ExceptionRate;
  Optional<11, float> ExceptionResist;
  Optional<20, int32_t> hp;
  Optional<21, int32_t> originMaxHp;
  Optional<22, int32_t> progress;
  Optional<23, int32_t> progressMax;
  Undeclared undeclared;
};

struct BattleHeroHp {
  Optional<1, int32_t> pos;
  Optional<2, int32_t> hp;
  Undeclared undeclared;
};

struct HeroAttrInit {
  Optional<1, AttrDetail> Attack;
  Optional<2, AttrDetail> Defence;
  Optional<3, AttrDetail> MaxHp;
  Optional<4, AttrDetail> Speed;
  Optional<5, AttrDetail> CriRate;
  Optional<6, AttrDetail> CriDamage;
  Optional<10, AttrDetail> ExceptionRate;
  Optional<11, AttrDetail> ExceptionResist;
  Optional<20, int32_t> initHp;
  Undeclared undeclared;
};

struct HeroBuffInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> layer;
  Optional<3, int32_t> life;
  Optional<7, int32_t> buffGuid;
  Optional<10, int32_t> sourceGuid;
  Undeclared undeclared;
};

struct SkillCoolDown {
  Optional<1, int32_t> skillId;
  Optional<2, int32_t> cooldown;
  Undeclared undeclared;
};

struct OriginBattleHeroInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> fashionid;
  Undeclared undeclared;
};

struct BattleHeroInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> pos;
  Optional<3, std::string> name;
  Optional<4, int32_t> aiType;
  Optional<5, int32_t> heroGuid;
  Optional<6, int64_t> owner;
  Optional<7, int32_t> faction;
  Optional<8, int32_t> sex;
  Optional<9, int64_t> ownerHeroGuid;
  Optional<10, int32_t> level;
  Optional<11, int32_t> star;
  Optional<12, int32_t> fashionid;
  Optional<15, HeroAttrInit> attrInit;
  Optional<16, BattleHeroAttr> attr;
  Repeated<20, int32_t> aiSkillPriority;
  Repeated<21, int32_t> skills;
  Repeated<22, int32_t> passiveSkills;
  Repeated<23, HeroBuffInfo> buffList;
  Repeated<24, SkillCoolDown> coolDownList;
  Optional<25, int32_t> timeline;
  Repeated<26, int32_t> talents;
  Optional<30, BattleGodBeastInfo> beastInfo;
  Optional<31, bool> isBoss;
  Optional<32, bool> isAssist;
  Repeated<33, int32_t> heroState;
  Optional<34, int32_t> autoSkillIndex;
  Optional<36, bool> isSummoned;
  Optional<37, int32_t> removeOnDead;
  Optional<38, OriginBattleHeroInfo> originHeroInfo;
  Undeclared undeclared;
};

struct HeroQueueInfo {
  Optional<1, int32_t> heroPos;
  Optional<2, int32_t> queuePos;
  Optional<3, int32_t> timeline;
  Undeclared undeclared;
};

}  // namespace vextor
