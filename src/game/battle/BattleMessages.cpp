#include "game/battle/BattleMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily BattleMessages() {
  return BattleFamily<
      SkillClassification, TeamSide, AttrDetail, BattleGodBeastInfo, BattleHeroAttr, BattleHeroHp, HeroAttrInit,
      HeroBuffInfo, SkillCoolDown, OriginBattleHeroInfo, BattleHeroInfo, HeroQueueInfo, GameBattle_Statistics,
      GameBattle_Statistics::PlayerStatistics, GameBattle_Statistics::PlayerStatistics::AddBuffTag,
      GameBattle_Statistics::PlayerStatistics::DispelBuffMark, GameBattle_Statistics::PlayerStatistics::HeroStatistics,
      BattleEnemyGroup, GameBattle_PlayerInfo, GameBattle_Init, GameBattle_InitSummoned, GameBattle_Start,
      GameBattle_BattleStart, GameBattle_BattleEnd, GameBattle_NextStage, GameBattle_StageStart, WeatherInfo,
      GameBattle_RoundStart, GameBattle_SelectSkill, ExtraAttackLogic, GameBattle_RoundLogic>();
}

}  // namespace vextor
