#include "game/battle/SkillEventMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SkillEventMessages() {
  return BattleFamily<SkillEvent, SkillPeriod, SkillEvent_Hit, SkillEvent_Act, SkillEvent_Heal, SkillEvent_AddBuff,
                      SkillEvent_RemoveBuff, SkillEvent_BuffLayerChange, SkillEvent_Damage, SkillEvent_Relive,
                      SkillEvent_SpecialMark, SkillEvent_StartSceneSkill, SkillEvent_StopSceneSkill, SkillEvent_AddSP,
                      SkillEvent_AddEnergy, SkillEvent_SummonerHero, SkillEvent_TransformHero,
                      SkillEvent_TriggerPassiveSkill, SkillEvent_UpdateQueue, SkillEvent_AddProgress,
                      SkillEvent_UpdateBuff, SkillEvent_BattleNotice, SkillEvent_ChangeCD>();
}

}  // namespace vextor
