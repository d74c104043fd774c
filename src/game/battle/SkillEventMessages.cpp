#include "game/battle/SkillEventMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SkillEventMessages() {
  return BattleFamily<SkillEvent, SkillPeriod, SkillEvent_Hit, SkillEvent_Act, SkillEvent_Damage, SkillEvent_Heal,
                      SkillEvent_Relive, SkillEvent_SummonerHero, SkillEvent_TransformHero, SkillEvent_AddBuff,
                      SkillEvent_BuffLayerChange, SkillEvent_UpdateBuff, SkillEvent_RemoveBuff, SkillEvent_AddSP,
                      SkillEvent_AddEnergy, SkillEvent_AddProgress, SkillEvent_ChangeCD, SkillEvent_UpdateQueue,
                      SkillEvent_TriggerPassiveSkill, SkillEvent_SpecialMark, SkillEvent_BattleNotice,
                      SkillEvent_StartSceneSkill, SkillEvent_StopSceneSkill>();
}

}  // namespace vextor
