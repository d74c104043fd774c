#include "game/battle/BattleMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily BattleMessages() {
  return BattleFamily<
      TeamSide, SkillClassification, AttrDetail, HeroAttrInit, BattleHeroAttr, HeroBuffInfo, SkillCoolDown,
      BattleGodBeastInfo, OriginBattleHeroInfo, BattleHeroInfo, BattleHeroHp, HeroQueueInfo, GameBattle_Statistics,
      GameBattle_Statistics::PlayerStatistics, GameBattle_Statistics::PlayerStatistics::AddBuffTag,
      GameBattle_Statistics::PlayerStatistics::DispelBuffMark, GameBattle_Statistics::PlayerStatistics::HeroStatistics,
      GameBattle_InitSummoned, BattleEnemyGroup, GameBattle_PlayerInfo, GameBattle_Init, GameBattle_Start,
      GameBattle_BattleStart, WeatherInfo, GameBattle_RoundStart, GameBattle_SelectSkill, ExtraAttackLogic,
      GameBattle_RoundLogic, GameBattle_NextStage, GameBattle_StageStart, GameBattle_BattleEnd>();
}

}  // namespace vextor
