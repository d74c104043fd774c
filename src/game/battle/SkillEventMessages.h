// The messages of battle.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"
#include "game/battle/FighterRecords.h"

namespace vextor {

struct SkillEvent {
  Optional<1, int32_t> msgType;
  Optional<2, ByteString> eventMsg;
  Undeclared undeclared;
};

struct SkillPeriod {
  Repeated<1, SkillEvent> events;
  Undeclared undeclared;
};

struct SkillEvent_Hit {
  static constexpr GameMessageDefine messageId{5502};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, bool> isCri;
  Optional<10, SkillPeriod> hitPeriod;
  Undeclared undeclared;
};

struct SkillEvent_Act {
  static constexpr GameMessageDefine messageId{5501};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skill;
  Optional<4, bool> isAtk;
  Repeated<10, SkillEvent_Hit> hitList;
  Undeclared undeclared;
};

struct SkillEvent_Heal {
  static constexpr GameMessageDefine messageId{5503};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> heal;
  Optional<4, int32_t> hp;
  Repeated<5, int32_t> specialMark;
  Undeclared undeclared;
};

struct SkillEvent_AddBuff {
  static constexpr GameMessageDefine messageId{5504};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> buffId;
  Optional<4, int32_t> buffNum;
  Optional<5, int32_t> fuseId;
  Optional<6, int32_t> life;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

struct SkillEvent_RemoveBuff {
  static constexpr GameMessageDefine messageId{5505};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> buffId;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

struct SkillEvent_BuffLayerChange {
  static constexpr GameMessageDefine messageId{5506};
  Optional<1, int32_t> ownerPos;
  Optional<2, int32_t> buffId;
  Optional<3, int32_t> buffNum;
  Optional<4, int32_t> life;
  Optional<5, bool> bLayerUp;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

struct SkillEvent_Damage {
  static constexpr GameMessageDefine messageId{5507};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> damage;
  Optional<4, int32_t> hp;
  Optional<5, bool> isCri;
  Optional<6, int32_t> shield;
  Repeated<7, int32_t> specialMark;
  Optional<8, int32_t> shareDamagePos;
  Optional<9, int32_t> shareDamageRate;
  Optional<10, int32_t> buffId;
  Undeclared undeclared;
};

struct SkillEvent_Relive {
  static constexpr GameMessageDefine messageId{5508};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> hp;
  Undeclared undeclared;
};

struct SkillEvent_SpecialMark {
  static constexpr GameMessageDefine messageId{5509};
  Optional<1, int32_t> targetPos;
  Repeated<2, int32_t> markList;
  Undeclared undeclared;
};

struct SkillEvent_StartSceneSkill {
  static constexpr GameMessageDefine messageId{5510};
  Optional<1, int32_t> sceneSkillId;
  Optional<2, int32_t> sourcePos;
  Undeclared undeclared;
};

struct SkillEvent_StopSceneSkill {
  static constexpr GameMessageDefine messageId{5511};
  Optional<1, int32_t> sceneSkillId;
  Undeclared undeclared;
};

struct SkillEvent_AddSP {
  static constexpr GameMessageDefine messageId{5512};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> add;
  Optional<4, int32_t> cur;
  Undeclared undeclared;
};

struct SkillEvent_AddEnergy {
  static constexpr GameMessageDefine messageId{5513};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> add;
  Optional<4, int32_t> cur;
  Undeclared undeclared;
};

struct SkillEvent_SummonerHero {
  static constexpr GameMessageDefine messageId{5514};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, BattleHeroInfo> summonedHero;
  Undeclared undeclared;
};

struct SkillEvent_TransformHero {
  static constexpr GameMessageDefine messageId{5515};
  Optional<1, int32_t> sourcePos;
  Optional<2, bool> transBack;
  Optional<3, BattleHeroInfo> transformHero;
  Undeclared undeclared;
};

struct SkillEvent_TriggerPassiveSkill {
  static constexpr GameMessageDefine messageId{5516};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skillId;
  Undeclared undeclared;
};

struct SkillEvent_UpdateQueue {
  static constexpr GameMessageDefine messageId{5517};
  Repeated<1, HeroQueueInfo> heroque;
  Undeclared undeclared;
};

struct SkillEvent_AddProgress {
  static constexpr GameMessageDefine messageId{5518};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> addProgress;
  Optional<4, int32_t> curProgress;
  Optional<5, int32_t> maxProgress;
  Undeclared undeclared;
};

struct SkillEvent_UpdateBuff {
  static constexpr GameMessageDefine messageId{5519};
  Optional<1, int32_t> ownerPos;
  Optional<2, int32_t> buffId;
  Optional<3, int32_t> buffNum;
  Optional<4, int32_t> life;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

struct SkillEvent_BattleNotice {
  static constexpr GameMessageDefine messageId{5520};
  Optional<1, int32_t> noticeType;
  Repeated<2, std::string> noticeParams;
  Undeclared undeclared;
};

struct SkillEvent_ChangeCD {
  static constexpr GameMessageDefine messageId{5521};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skillId;
  Optional<3, int32_t> curCD;
  Undeclared undeclared;
};

MessageFamily SkillEventMessages();

}  // namespace vextor
