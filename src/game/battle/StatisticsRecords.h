// The protocol's records of battle.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct GameBattle_Statistics {
  struct PlayerStatistics {
    struct AddBuffTag {
      Optional<1, int32_t> heroId;
      Repeated<2, int32_t> tags;
      Undeclared undeclared;
    };

    struct DispelBuffMark {
      Optional<1, int32_t> heroId;
      Optional<2, int32_t> mark;
      Optional<3, int32_t> buffId;
      Undeclared undeclared;
    };

    struct HeroStatistics {
      Optional<1, int64_t> heroGuid;
      Optional<2, int32_t> heroId;
      Optional<3, bool> isAssist;
      Optional<4, int32_t> hpRate;
      Optional<5, int32_t> MaxHp;
      Optional<6, int32_t> deadNum;
      Optional<7, int32_t> star;
      Optional<8, int32_t> level;
      Repeated<9, int32_t> useSkillList;
      Repeated<10, int32_t> usePassiveSkillList;
      Repeated<11, int32_t> useSkillIndex;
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
    Optional<24, bool> healBlood;
    Optional<25, bool> multiAtk;
    Optional<26, int32_t> lowEnergy;
    Optional<28, int32_t> finalSkillIndex;
    Optional<29, int32_t> finalSkillId;
    Undeclared undeclared;
  };

  Optional<1, bool> isStatistics;
  Optional<2, int32_t> levelId;
  Repeated<3, PlayerStatistics> playerStats;
  Optional<4, int32_t> winTeam;
  Optional<5, bool> onlyKillBoss;
  Optional<6, int32_t> statRound;
  Undeclared undeclared;
};

}  // namespace vextor
