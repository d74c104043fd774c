// The course of a battle between the client and the battle logic, which runs in the client's scripts or on a room
// server: Init, Start, BattleStart, then RoundStart, SelectSkill and RoundLogic for each turn, until BattleEnd. Stages
// count from 1; a list "by side" is indexed by TeamSide; timeScale is the speed factor in force.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"
#include "game/battle/DefinitionMessages.h"
#include "game/battle/FighterRecords.h"
#include "game/battle/SkillEventMessages.h"
#include "game/battle/StatisticsRecords.h"

namespace vextor {

/// Every fighter that can be summoned, handed to the battle library once.
struct GameBattle_InitSummoned {
  static constexpr GameMessageDefine messageId{5003};
  Repeated<1, BattleHeroInfo> defaultSummoned;
  Undeclared undeclared;
};

/// One wave of enemies, at positions 11 to 16.
struct BattleEnemyGroup {
  Repeated<1, BattleHeroInfo> heros;
  Undeclared undeclared;
};

/// A player of the room.
struct GameBattle_PlayerInfo {
  Optional<1, int64_t> playerguid;
  Repeated<2, int32_t> itemList;  // battle items brought along
  Undeclared undeclared;
};

/// Sets a battle up.
struct GameBattle_Init {
  static constexpr GameMessageDefine messageId{5001};
  Optional<1, int64_t> guid;          // of the room
  Repeated<2, BattleHeroInfo> heros;  // on the field from the start; waves come in enemyGroups
  Optional<3, int32_t> libType;       // where the logic runs: 1 in the client, 2 on a room server
  Optional<4, int32_t> battleType;    // selects the battle mode; numbered as RoomType
  Optional<5, WeatherSkillInfo> weatherSkillInfo;
  Optional<6, int32_t> configId;  // a row of the level table
  Repeated<7, BattleEnemyGroup> enemyGroups;
  Repeated<8, int32_t> AnabasisBuff;
  Optional<10, int32_t> roomServerId;
  Optional<11, int32_t> sceneType;  // SceneTypeEnum
  Optional<13, int32_t> winType;    // the level's victory condition
  Repeated<14, int32_t> winParams;
  Repeated<15, int32_t> scenePassiveSkills;
  Optional<17, bool> isStatistics;  // keep a GameBattle_Statistics
  Optional<20, float> timeScale;
  Optional<22, bool> isIntroBattle;  // the player can't pick targets
  Optional<23, int32_t> noBattleSecretArea;
  Optional<24, bool> isMultiPlayer;
  Optional<25, bool> jumpAllMovie;
  Repeated<30, GameBattle_PlayerInfo> players;
  Repeated<31, int32_t> initSp;
  Repeated<32, int32_t> playedMovieHeros;  // whose skill movie has been watched today
  Undeclared undeclared;
};

/// The client has loaded, and its battle library may begin. A room server is sent CRLoadComplete instead.
struct GameBattle_Start {
  static constexpr GameMessageDefine messageId{5004};
  Optional<1, int64_t> guid;  // of the room
  Undeclared undeclared;
};

/// The battle begins.
struct GameBattle_BattleStart {
  static constexpr GameMessageDefine messageId{5005};
  Optional<1, int64_t> roomGuid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> maxTimeline;  // the length of the time line
  Optional<5, float> timeScale;
  Optional<10, SkillPeriod> OnBattleStart;
  Optional<11, float> passiveSkillTime;  // seconds of passive skills before the first round
  Undeclared undeclared;
};

/// The weather of a round.
struct WeatherInfo {
  Optional<1, int32_t> weatherId;
  Optional<2, int32_t> weatherLevel;  // 2 it is shown, 1 it ends, else no change
  Undeclared undeclared;
};

/// A fighter's turn begins.
struct GameBattle_RoundStart {
  static constexpr GameMessageDefine messageId{5009};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Repeated<3, BattleHeroInfo> heroList;  // everybody on the field
  Optional<4, BattleHeroInfo> hero;      // whose turn it is
  Repeated<5, HeroQueueInfo> heroque;
  Repeated<6, int32_t> teamSp;  // skill points, by side
  Repeated<7, int32_t> teamSpMax;
  Optional<8, int32_t> gainSp;       // from the guardian beast, this round
  Repeated<9, int32_t> beastEnergy;  // by side
  Repeated<10, int32_t> beastEnergyMax;
  Optional<11, int32_t> gainEnergy;
  Optional<15, WeatherInfo> weatherInfo;  // absent: unchanged
  Optional<16, bool> noSPCheck;           // skills are free this round
  Optional<17, int32_t> countDown;        // seconds to choose
  Optional<20, SkillPeriod> OnRoundStart;
  Optional<21, int32_t> curStage;
  Optional<22, int32_t> maxStage;
  Optional<23, float> queTime;  // seconds of the queue's animation
  Optional<25, float> timeScale;
  Optional<26, int32_t> aiType;
  Optional<27, bool> jumpAllMovie;
  Repeated<28, int32_t> itemList;   // battle items by slot, in the secret area
  Optional<29, bool> isBossCreazy;  // the boss is in a frenzy
  Optional<30, int32_t> autoItemIndex;
  Optional<31, int32_t> focusPos;                   // the player's focus; 0 for none
  Optional<32, int32_t> multSPSpend;                // from 2 on it multiplies the cost of skills
  Optional<33, float> passiveSkillTime;             // seconds of passive skills
  Repeated<34, int32_t> nextSpRecover;              // by side
  Optional<35, int32_t> bossCreazyRemainingRounds;  // until the frenzy
  Undeclared undeclared;
};

/// The player's choice for this turn. All fields are always sent.
struct GameBattle_SelectSkill {
  static constexpr GameMessageDefine messageId{5010};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Optional<3, int32_t> heroId;  // a row of the hero table
  Optional<4, int32_t> heroPos;
  Optional<5, int32_t> skillId;
  Optional<6, int32_t> targetPos;
  Optional<7, int32_t> useItemIndex;  // the item's slot, from 1; 0 for a skill
  Undeclared undeclared;
};

/// An attack that follows the turn's skill.
struct ExtraAttackLogic {
  Optional<1, int32_t> skillId;
  Repeated<2, int32_t> mainTargets;  // positions
  Optional<3, int32_t> sourcePos;
  Optional<10, SkillPeriod> extraPeriod;
  Undeclared undeclared;
};

/// All that a turn brings about, to be played in the order of its periods.
struct GameBattle_RoundLogic {
  static constexpr GameMessageDefine messageId{5011};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Optional<3, int32_t> sourcePos;
  Optional<4, int32_t> skillId;
  Repeated<5, int32_t> teamSp;       // afterwards, by side
  Repeated<6, int32_t> mainTargets;  // positions; without any the skill is not played
  Optional<7, int32_t> boomId;       // above 0 the skill's pop-up shows as fused
  Repeated<8, int32_t> specialMark;  // description ids shown before the skill
  Optional<9, int32_t> skillGainSp;
  Optional<10, int32_t> curStage;
  Optional<11, int32_t> skillBranch;  // above 0: plays the clip "<action>_<this>"
  Optional<20, SkillPeriod> OnSkillStart;
  Optional<21, SkillPeriod> OnSkill;
  Repeated<22, ExtraAttackLogic> OnExtraAttack;
  Optional<24, SkillPeriod> OnRoundEnd;
  Repeated<30, BattleHeroHp> heroFinalHp;
  Optional<33, float> timeScale;
  Optional<34, bool> jumpAllMovie;
  Optional<35, int32_t> useItemIndex;      // the used item's slot, from 1; 0 for none
  Optional<36, bool> noJumpMovieCurRound;  // play the movie although all are skipped
  Undeclared undeclared;
};

/// A wave is beaten.
struct GameBattle_NextStage {
  static constexpr GameMessageDefine messageId{5007};
  Optional<1, int64_t> guid;  // of the room
  Optional<3, int32_t> curStage;
  Optional<5, SkillPeriod> OnStageEnd;
  Undeclared undeclared;
};

/// The next wave takes the field.
struct GameBattle_StageStart {
  static constexpr GameMessageDefine messageId{5008};
  Optional<1, int64_t> guid;  // of the room
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> curStage;
  Undeclared undeclared;
};

/// The battle is over.
struct GameBattle_BattleEnd {
  static constexpr GameMessageDefine messageId{5006};
  Optional<1, int64_t> roomGuid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> winTeam;  // 1 left, 2 right
  Optional<5, GameBattle_Statistics> stat;
  Optional<6, int32_t> curStage;
  Optional<7, int32_t> maxStage;
  Optional<8, int32_t> bossHpRate;
  Optional<9, int32_t> statRound;
  Undeclared undeclared;
};

MessageFamily BattleMessages();

}  // namespace vextor
