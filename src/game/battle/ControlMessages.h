// The messages of battle.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

struct GameBattle_GMCommand {
  static constexpr GameMessageDefine messageId{5012};
  Optional<1, int64_t> guid;
  Optional<2, std::string> command;
  Repeated<3, int32_t> args;
  Undeclared undeclared;
};

struct GameBattle_ChangeAI {
  static constexpr GameMessageDefine messageId{5013};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> aiType;
  Undeclared undeclared;
};

struct GameBattle_GodBeastSkill {
  static constexpr GameMessageDefine messageId{5014};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> heroId;
  Optional<3, int32_t> heroPos;
  Optional<5, int32_t> skillId;
  Repeated<6, int32_t> beastEnergy;
  Undeclared undeclared;
};

struct GameBattle_GodBeastSkillRet {
  static constexpr GameMessageDefine messageId{5015};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> heroId;
  Optional<3, int32_t> heroPos;
  Optional<5, int32_t> skillId;
  Repeated<6, int32_t> beastEnergy;
  Undeclared undeclared;
};

struct GameBattle_ChangeTimeScale {
  static constexpr GameMessageDefine messageId{5017};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, float> timeScale;
  Optional<4, int32_t> timeEnum;
  Undeclared undeclared;
};

struct GameBattle_ChangeTimeScaleRet {
  static constexpr GameMessageDefine messageId{5018};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, float> timeScale;
  Optional<4, int32_t> timeEnum;
  Undeclared undeclared;
};

struct GameBattle_JumpMovie {
  static constexpr GameMessageDefine messageId{5019};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, int32_t> jumpTime;
  Undeclared undeclared;
};

struct GameBattle_JumpAllMovie {
  static constexpr GameMessageDefine messageId{5020};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, bool> jumpAll;
  Undeclared undeclared;
};

struct GameBattle_JumpAllMovieRet {
  static constexpr GameMessageDefine messageId{5021};
  Optional<1, int64_t> roomGuid;
  Optional<3, bool> jumpAll;
  Undeclared undeclared;
};

struct GameBattle_ForceEndBattle {
  static constexpr GameMessageDefine messageId{5022};
  Optional<1, int64_t> roomGuid;
  Optional<2, bool> isWin;
  Optional<3, int64_t> playerGuid;
  Undeclared undeclared;
};

struct GameBattle_AutoUseItem {
  static constexpr GameMessageDefine messageId{5023};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> index;
  Undeclared undeclared;
};

struct GameBattle_SetFocus {
  static constexpr GameMessageDefine messageId{5024};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> focusPos;
  Undeclared undeclared;
};

struct GameBattle_SetAutoSkill {
  static constexpr GameMessageDefine messageId{5025};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> heroPos;
  Optional<3, int32_t> autoSkillIndex;
  Undeclared undeclared;
};

struct GameBattle_SetAutoSkillRet {
  static constexpr GameMessageDefine messageId{5026};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> heroPos;
  Optional<3, int32_t> autoSkillIndex;
  Undeclared undeclared;
};

struct GameBattle_GMBattle {
  static constexpr GameMessageDefine messageId{5027};
  static constexpr bool onlySent = true;  // a frame that arrives with this id decodes to nothing
  Optional<1, int64_t> roomGuid;
  Optional<2, std::string> command;
  Repeated<3, std::string> param;
  Undeclared undeclared;
};

MessageFamily ControlMessages();

}  // namespace vextor
