#include "game/battle/DefinitionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily DefinitionMessages() {
  return BattleFamily<EffectOpInfo, EffectOpsList, SkillInfo, SkillInfo::BoomInfo, SkillInfo::EffectGroup,
                      SceneSkillInfo, BuffInfo, BuffFusionInfo, GodBeastCoreInfo, PassiveSkillInfo,
                      PassiveSkillInfo::PassiveEffectLogicInfo, PassiveSkillInfo::PassivePreconditionInfo, TalentInfo,
                      WeatherSkillInfo, BattleItemInfo, BuffTagInfo, GameBattle_InitSkill>();
}

}  // namespace vextor
