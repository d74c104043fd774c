// The account of a finished battle, which the client passes on unread for the server to award stars by.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// What happened in one battle. It travels only inside other messages.
struct GameBattle_Statistics {
  /// What one player's side did.
  struct PlayerStatistics {
    /// The tags of the buffs put on one hero.
    struct AddBuffTag {
      Optional<1, int32_t> heroId;
      Repeated<2, int32_t> tags;  // BuffTagInfo ids
      Undeclared undeclared;
    };

    /// One buff dispelled from a hero.
    struct DispelBuffMark {
      Optional<1, int32_t> heroId;
      Optional<2, int32_t> mark;  // its BuffInfo::buffMark
      Optional<3, int32_t> buffId;
      Undeclared undeclared;
    };

    /// How one hero fared.
    struct HeroStatistics {
      Optional<1, int64_t> heroGuid;
      Optional<2, int32_t> heroId;
      Optional<3, bool> isAssist;
      Optional<4, int32_t> hpRate;  // its health as a rate of MaxHp
      Optional<5, int32_t> MaxHp;
      Optional<6, int32_t> deadNum;
      Optional<7, int32_t> star;
      Optional<8, int32_t> level;
      Repeated<9, int32_t> useSkillList;
      Repeated<10, int32_t> usePassiveSkillList;
      Repeated<11, int32_t> useSkillIndex;  // slots of the skills used
      Undeclared undeclared;
    };

    Optional<1, int64_t> playerGuid;
    Optional<2, int32_t> killNum;
    Optional<8, bool> isAuto;
    Optional<9, int32_t> deadNum;
    Repeated<15, HeroStatistics> heroStats;
    Repeated<20, AddBuffTag> addTagToEnemy;
    Repeated<21, AddBuffTag> addTagToFriend;
    Repeated<22, DispelBuffMark> dispelTagFromEnemy;
    Repeated<23, DispelBuffMark> dispelTagFromFriend;
    Optional<24, bool> healBlood;           // it restored health
    Optional<25, bool> multiAtk;            // it made a multiple attack
    Optional<26, int32_t> lowEnergy;        // the lowest that its energy fell
    Optional<28, int32_t> finalSkillIndex;  // slot of the skill that struck last
    Optional<29, int32_t> finalSkillId;
    Undeclared undeclared;
  };

  Optional<1, bool> isStatistics;  // false: none were kept, and it is not passed on
  Optional<2, int32_t> levelId;
  Repeated<3, PlayerStatistics> playerStats;
  Optional<4, int32_t> winTeam;
  Optional<5, bool> onlyKillBoss;
  Optional<6, int32_t> statRound;
  Undeclared undeclared;
};

}  // namespace vextor
