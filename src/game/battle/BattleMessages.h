// The messages of battle.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"
#include "game/battle/DefinitionMessages.h"
#include "game/battle/FighterRecords.h"
#include "game/battle/SkillEventMessages.h"
#include "game/battle/StatisticsRecords.h"

namespace vextor {

struct BattleEnemyGroup {
  Repeated<1, BattleHeroInfo> heros;
  Undeclared undeclared;
};

struct GameBattle_PlayerInfo {
  Optional<1, int64_t> playerguid;
  Repeated<2, int32_t> itemList;
  Undeclared undeclared;
};

struct GameBattle_Init {
  static constexpr GameMessageDefine messageId{5001};
  Optional<1, int64_t> guid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> libType;
  Optional<4, int32_t> battleType;
  Optional<5, WeatherSkillInfo> weatherSkillInfo;
  Optional<6, int32_t> configId;
  Repeated<7, BattleEnemyGroup> enemyGroups;
  Repeated<8, int32_t> AnabasisBuff;
  Optional<10, int32_t> roomServerId;
  Optional<11, int32_t> sceneType;
  Optional<13, int32_t> winType;
  Repeated<14, int32_t> winParams;
  Repeated<15, int32_t> scenePassiveSkills;
  Optional<17, bool> isStatistics;
  Optional<20, float> timeScale;
  Optional<22, bool> isIntroBattle;
  Optional<23, int32_t> noBattleSecretArea;
  Optional<24, bool> isMultiPlayer;
  Optional<25, bool> jumpAllMovie;
  Repeated<30, GameBattle_PlayerInfo> players;
  Repeated<31, int32_t> initSp;
  Repeated<32, int32_t> playedMovieHeros;
  Undeclared undeclared;
};

struct GameBattle_InitSummoned {
  static constexpr GameMessageDefine messageId{5003};
  Repeated<1, BattleHeroInfo> defaultSummoned;
  Undeclared undeclared;
};

struct GameBattle_Start {
  static constexpr GameMessageDefine messageId{5004};
  Optional<1, int64_t> guid;
  Undeclared undeclared;
};

struct GameBattle_BattleStart {
  static constexpr GameMessageDefine messageId{5005};
  Optional<1, int64_t> roomGuid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> maxTimeline;
  Optional<5, float> timeScale;
  Optional<10, SkillPeriod> OnBattleStart;
  Optional<11, float> passiveSkillTime;
  Undeclared undeclared;
};

struct GameBattle_BattleEnd {
  static constexpr GameMessageDefine messageId{5006};
  Optional<1, int64_t> roomGuid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> winTeam;
  Optional<5, GameBattle_Statistics> stat;
  Optional<6, int32_t> curStage;
  Optional<7, int32_t> maxStage;
  Optional<8, int32_t> bossHpRate;
  Optional<9, int32_t> statRound;
  Undeclared undeclared;
};

struct GameBattle_NextStage {
  static constexpr GameMessageDefine messageId{5007};
  Optional<1, int64_t> guid;
  Optional<3, int32_t> curStage;
  Optional<5, SkillPeriod> OnStageEnd;
  Undeclared undeclared;
};

struct GameBattle_StageStart {
  static constexpr GameMessageDefine messageId{5008};
  Optional<1, int64_t> guid;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int32_t> curStage;
  Undeclared undeclared;
};

struct WeatherInfo {
  Optional<1, int32_t> weatherId;
  Optional<2, int32_t> weatherLevel;
  Undeclared undeclared;
};

struct GameBattle_RoundStart {
  static constexpr GameMessageDefine messageId{5009};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Repeated<3, BattleHeroInfo> heroList;
  Optional<4, BattleHeroInfo> hero;
  Repeated<5, HeroQueueInfo> heroque;
  Repeated<6, int32_t> teamSp;
  Repeated<7, int32_t> teamSpMax;
  Optional<8, int32_t> gainSp;
  Repeated<9, int32_t> beastEnergy;
  Repeated<10, int32_t> beastEnergyMax;
  Optional<11, int32_t> gainEnergy;
  Optional<15, WeatherInfo> weatherInfo;
  Optional<16, bool> noSPCheck;
  Optional<17, int32_t> countDown;
  Optional<20, SkillPeriod> OnRoundStart;
  Optional<21, int32_t> curStage;
  Optional<22, int32_t> maxStage;
  Optional<23, float> queTime;
  Optional<25, float> timeScale;
  Optional<26, int32_t> aiType;
  Optional<27, bool> jumpAllMovie;
  Repeated<28, int32_t> itemList;
  Optional<29, bool> isBossCreazy;
  Optional<30, int32_t> autoItemIndex;
  Optional<31, int32_t> focusPos;
  Optional<32, int32_t> multSPSpend;
  Optional<33, float> passiveSkillTime;
  Repeated<34, int32_t> nextSpRecover;
  Optional<35, int32_t> bossCreazyRemainingRounds;
  Undeclared undeclared;
};

struct GameBattle_SelectSkill {
  static constexpr GameMessageDefine messageId{5010};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Optional<3, int32_t> heroId;
  Optional<4, int32_t> heroPos;
  Optional<5, int32_t> skillId;
  Optional<6, int32_t> targetPos;
  Optional<7, int32_t> useItemIndex;
  Undeclared undeclared;
};

struct ExtraAttackLogic {
  Optional<1, int32_t> skillId;
  Repeated<2, int32_t> mainTargets;
  Optional<3, int32_t> sourcePos;
  Optional<10, SkillPeriod> extraPeriod;
  Undeclared undeclared;
};

struct GameBattle_RoundLogic {
  static constexpr GameMessageDefine messageId{5011};
  Optional<1, int64_t> roomGuid;
  Optional<2, int32_t> curRound;
  Optional<3, int32_t> sourcePos;
  Optional<4, int32_t> skillId;
  Repeated<5, int32_t> teamSp;
  Repeated<6, int32_t> mainTargets;
  Optional<7, int32_t> boomId;
  Repeated<8, int32_t> specialMark;
  Optional<9, int32_t> skillGainSp;
  Optional<10, int32_t> curStage;
  Optional<11, int32_t> skillBranch;
  Optional<20, SkillPeriod> OnSkillStart;
  Optional<21, SkillPeriod> OnSkill;
  Repeated<22, ExtraAttackLogic> OnExtraAttack;
  Optional<24, SkillPeriod> OnRoundEnd;
  Repeated<30, BattleHeroHp> heroFinalHp;
  Optional<33, float> timeScale;
  Optional<34, bool> jumpAllMovie;
  Optional<35, int32_t> useItemIndex;
  Optional<36, bool> noJumpMovieCurRound;
  Undeclared undeclared;
};

MessageFamily BattleMessages();

}  // namespace vextor
