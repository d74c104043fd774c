// A fighter in battle. Its position names it everywhere: on the left 1 is the leader, 2 the guardian beast, 3 to 6 are
// heroes and 7 is summoned; the right side is the same plus 10; 101 is the god, 102 the weather and 103 neutral.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// An attribute by its sources.
struct AttrDetail {
  Optional<1, float> baseVal;
  Optional<2, float> equipVal;
  Undeclared undeclared;
};

/// The attributes with which a fighter enters the battle.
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

/// A fighter's attributes at this moment.
struct BattleHeroAttr {
  Optional<1, int32_t> Attack;
  Optional<2, int32_t> Defence;
  Optional<3, int32_t> MaxHp;
  Optional<4, int32_t> Speed;
  Optional<5, float> CriRate;
  Optional<6, float> CriDamage;
  Optional<10, float> ExceptionRate;
  Optional<11, float> ExceptionResist;
  Optional<20, int32_t> hp;           // below 1 it is dead
  Optional<21, int32_t> originMaxHp;  // at the start; the full length of its bar
  Optional<22, int32_t> progress;     // its second gauge
  Optional<23, int32_t> progressMax;  // below 1 it has no such gauge
  Undeclared undeclared;
};

/// A buff on a fighter, known by id and buffGuid together.
struct HeroBuffInfo {
  Optional<1, int32_t> id;  // a row of the buff table
  Optional<2, int32_t> layer;
  Optional<3, int32_t> life;  // what is left of its duration
  Optional<7, int32_t> buffGuid;
  Optional<10, int32_t> sourceGuid;
  Undeclared undeclared;
};

/// How long a skill must rest.
struct SkillCoolDown {
  Optional<1, int32_t> skillId;
  Optional<2, int32_t> cooldown;  // rounds; below 1 it is ready
  Undeclared undeclared;
};

/// What only a guardian beast has, from its table row.
struct BattleGodBeastInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> race;
  Optional<3, int32_t> faction;
  Optional<6, int32_t> godbeastCore;  // the core in use, a GodbeastCoreTableData row
  Optional<7, int32_t> spMax;
  Repeated<8, int32_t> spRecover;
  Optional<9, int32_t> spInit;
  Undeclared undeclared;
};

/// The form that a fighter had before it transformed.
struct OriginBattleHeroInfo {
  Optional<1, int32_t> id;  // a row of the hero table
  Optional<2, int32_t> fashionid;
  Undeclared undeclared;
};

/// One fighter.
struct BattleHeroInfo {
  Optional<1, int32_t> id;  // a row of the hero table
  Optional<2, int32_t> pos;
  Optional<3, std::string> name;
  Optional<4, int32_t> aiType;    // 0: its player chooses; else the battle logic does
  Optional<5, int32_t> heroGuid;  // its number within this battle
  Optional<6, int64_t> owner;     // its player's guid; 999 for the battle logic
  Optional<7, int32_t> faction;
  Optional<8, int32_t> sex;
  Optional<9, int64_t> ownerHeroGuid;  // the owned unit that it stands for
  Optional<10, int32_t> level;
  Optional<11, int32_t> star;
  Optional<12, int32_t> fashionid;
  Optional<15, HeroAttrInit> attrInit;
  Optional<16, BattleHeroAttr> attr;
  Repeated<20, int32_t> aiSkillPriority;
  Repeated<21, int32_t> skills;         // by slot; 0 where the slot is passive or empty
  Repeated<22, int32_t> passiveSkills;  // by slot likewise, then hidden ones and sets'
  Repeated<23, HeroBuffInfo> buffList;
  Repeated<24, SkillCoolDown> coolDownList;
  Optional<25, int32_t> timeline;  // its way to the next turn, 0 to maxTimeline
  Repeated<26, int32_t> talents;
  Optional<30, BattleGodBeastInfo> beastInfo;
  Optional<31, bool> isBoss;
  Optional<32, bool> isAssist;           // lent by a friend
  Repeated<33, int32_t> heroState;       // 9 silenced, 4 passive skills forgotten, and others
  Optional<34, int32_t> autoSkillIndex;  // the slot, from 1, for automatic play; 0 for any
  Optional<36, bool> isSummoned;
  Optional<37, int32_t> removeOnDead;
  Optional<38, OriginBattleHeroInfo> originHeroInfo;
  Undeclared undeclared;
};

/// A fighter's true health at the end of a round.
struct BattleHeroHp {
  Optional<1, int32_t> pos;
  Optional<2, int32_t> hp;
  Undeclared undeclared;
};

/// A fighter in the order of turns; its place in the list is its place in the queue.
struct HeroQueueInfo {
  Optional<1, int32_t> heroPos;
  Optional<2, int32_t> queuePos;
  Optional<3, int32_t> timeline;  // 0 to maxTimeline
  Undeclared undeclared;
};

}  // namespace vextor
