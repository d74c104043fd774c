/*
 * Gathers the definition records, the nested ones of skills included, and GameBattle_InitSkill,
 * which carries lists of them, into one family of battle messages.
 */
#include "game/battle/DefinitionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily DefinitionMessages() {
  return BattleFamily<EffectOpInfo, EffectOpsList, BuffInfo, BuffTagInfo, BuffFusionInfo, SkillInfo,
                      SkillInfo::BoomInfo, SkillInfo::EffectGroup, PassiveSkillInfo,
                      PassiveSkillInfo::PassiveEffectLogicInfo, PassiveSkillInfo::PassivePreconditionInfo, TalentInfo,
                      SceneSkillInfo, GodBeastCoreInfo, WeatherSkillInfo, BattleItemInfo, GameBattle_InitSkill>();
}

}  // namespace vextor
