/*
 * Lists the control messages of a battle, requests and answers alike, as one family; a message
 * struct takes part in it only by being named in this list.
 */
#include "game/battle/ControlMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ControlMessages() {
  return BattleFamily<GameBattle_ChangeAI, GameBattle_SetAutoSkill, GameBattle_SetAutoSkillRet, GameBattle_SetFocus,
                      GameBattle_AutoUseItem, GameBattle_GodBeastSkill, GameBattle_GodBeastSkillRet,
                      GameBattle_ChangeTimeScale, GameBattle_ChangeTimeScaleRet, GameBattle_JumpMovie,
                      GameBattle_JumpAllMovie, GameBattle_JumpAllMovieRet, GameBattle_ForceEndBattle,
                      GameBattle_GMBattle, GameBattle_GMCommand>();
}

}  // namespace vextor
