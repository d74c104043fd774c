// What the player can tell the battle logic apart from choosing a skill, and its answers.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

/// Switches automatic play.
struct GameBattle_ChangeAI {
  static constexpr GameMessageDefine messageId{5013};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> aiType;  // 1 on, 0 off
  Undeclared undeclared;
};

/// Chooses the skill that automatic play uses for a fighter.
struct GameBattle_SetAutoSkill {
  static constexpr GameMessageDefine messageId{5025};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> heroPos;
  Optional<3, int32_t> autoSkillIndex;  // its slot, from 1; 0 for any
  Undeclared undeclared;
};

/// The automatic skill now in force.
struct GameBattle_SetAutoSkillRet {
  static constexpr GameMessageDefine messageId{5026};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> heroPos;
  Optional<3, int32_t> autoSkillIndex;
  Undeclared undeclared;
};

/// Chooses the enemy that automatic play goes for.
struct GameBattle_SetFocus {
  static constexpr GameMessageDefine messageId{5024};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> focusPos;  // 0 releases the focus
  Undeclared undeclared;
};

/// Chooses the battle item that automatic play uses.
struct GameBattle_AutoUseItem {
  static constexpr GameMessageDefine messageId{5023};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> index;  // its slot, from 1; 0 for none
  Undeclared undeclared;
};

/// Unleashes the guardian beast.
struct GameBattle_GodBeastSkill {
  static constexpr GameMessageDefine messageId{5014};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> heroId;
  Optional<3, int32_t> heroPos;
  Optional<5, int32_t> skillId;  // that of its core
  Repeated<6, int32_t> beastEnergy;
  Undeclared undeclared;
};

/// The guardian beast readies its skill.
struct GameBattle_GodBeastSkillRet {
  static constexpr GameMessageDefine messageId{5015};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> heroId;
  Optional<3, int32_t> heroPos;
  Optional<5, int32_t> skillId;
  Repeated<6, int32_t> beastEnergy;  // what is left: by side, or one entry for the beast's own
  Undeclared undeclared;
};

/// Chooses the speed.
struct GameBattle_ChangeTimeScale {
  static constexpr GameMessageDefine messageId{5017};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, float> timeScale;   // 1 or 1.5
  Optional<4, int32_t> timeEnum;  // the speed level, 1 or 2
  Undeclared undeclared;
};

/// The speed now in force.
struct GameBattle_ChangeTimeScaleRet {
  static constexpr GameMessageDefine messageId{5018};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, float> timeScale;
  Optional<4, int32_t> timeEnum;
  Undeclared undeclared;
};

/// The player skipped the running skill animation.
struct GameBattle_JumpMovie {
  static constexpr GameMessageDefine messageId{5019};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, int32_t> jumpTime;  // milliseconds skipped
  Undeclared undeclared;
};

/// Switches the skipping of all skill animations.
struct GameBattle_JumpAllMovie {
  static constexpr GameMessageDefine messageId{5020};
  Optional<1, int64_t> roomGuid;
  Optional<2, int64_t> playerGuid;
  Optional<3, bool> jumpAll;
  Undeclared undeclared;
};

/// The skip setting now in force.
struct GameBattle_JumpAllMovieRet {
  static constexpr GameMessageDefine messageId{5021};
  Optional<1, int64_t> roomGuid;
  Optional<3, bool> jumpAll;
  Undeclared undeclared;
};

// The game master's console

/// Ends the battle at once.
struct GameBattle_ForceEndBattle {
  static constexpr GameMessageDefine messageId{5022};
  Optional<1, int64_t> roomGuid;
  Optional<2, bool> isWin;
  Optional<3, int64_t> playerGuid;
  Undeclared undeclared;
};

/// A cheat for the running battle.
struct GameBattle_GMBattle {
  static constexpr GameMessageDefine messageId{5027};
  static constexpr bool onlySent = true;  // a frame that arrives with this id decodes to nothing
  Optional<1, int64_t> roomGuid;
  Optional<2, std::string> command;  // "AddAtk", "DecAtk", "GoBack" or "BattleItem"
  Repeated<3, std::string> param;    // one number, as text
  Undeclared undeclared;
};

/// A command with numbers for arguments. The client never sends it.
struct GameBattle_GMCommand {
  static constexpr GameMessageDefine messageId{5012};
  Optional<1, int64_t> guid;
  Optional<2, std::string> command;
  Repeated<3, int32_t> args;
  Undeclared undeclared;
};

MessageFamily ControlMessages();

}  // namespace vextor
