// What happens in a battle, event by event. Every ...Pos is a position as in FighterRecords.h; team 1 is the left side,
// 2 the right, 3 the rest.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"
#include "game/battle/FighterRecords.h"

namespace vextor {

/// The envelope of one event.
struct SkillEvent {
  Optional<1, int32_t> msgType;      // the event's messageId
  Optional<2, ByteString> eventMsg;  // the event, encoded
  Undeclared undeclared;
};

/// Events in the order in which they are played. A hit has its own period, so periods nest.
struct SkillPeriod {
  Repeated<1, SkillEvent> events;
  Undeclared undeclared;
};

// Blows and their consequences

/// One target struck. It travels only inside an Act.
struct SkillEvent_Hit {
  static constexpr GameMessageDefine messageId{5502};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, bool> isCri;
  Optional<10, SkillPeriod> hitPeriod;  // what the hit causes, played as it lands
  Undeclared undeclared;
};

/// One attack point of a skill's animation.
struct SkillEvent_Act {
  static constexpr GameMessageDefine messageId{5501};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skill;
  Optional<4, bool> isAtk;  // the targets flinch
  Repeated<10, SkillEvent_Hit> hitList;
  Undeclared undeclared;
};

/// A fighter loses health.
struct SkillEvent_Damage {
  static constexpr GameMessageDefine messageId{5507};
  Optional<1, int32_t> sourcePos;  // -1 in the client's own correction of health
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> damage;
  Optional<4, int32_t> hp;  // what is left
  Optional<5, bool> isCri;
  Optional<6, int32_t> shield;           // absorbed
  Repeated<7, int32_t> specialMark;      // description ids; the first labels the number
  Optional<8, int32_t> shareDamagePos;   // above 0: the fighter who takes a share
  Optional<9, int32_t> shareDamageRate;  // percent taken over
  Optional<10, int32_t> buffId;          // the buff that dealt it; 0 for none
  Undeclared undeclared;
};

/// A fighter regains health.
struct SkillEvent_Heal {
  static constexpr GameMessageDefine messageId{5503};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> heal;
  Optional<4, int32_t> hp;           // afterwards
  Repeated<5, int32_t> specialMark;  // description ids; the first labels the number
  Undeclared undeclared;
};

/// A dead fighter comes back.
struct SkillEvent_Relive {
  static constexpr GameMessageDefine messageId{5508};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> hp;
  Undeclared undeclared;
};

/// A fighter is summoned, in place of whoever stood there.
struct SkillEvent_SummonerHero {
  static constexpr GameMessageDefine messageId{5514};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, BattleHeroInfo> summonedHero;
  Undeclared undeclared;
};

/// A fighter changes its form, or changes back.
struct SkillEvent_TransformHero {
  static constexpr GameMessageDefine messageId{5515};
  Optional<1, int32_t> sourcePos;
  Optional<2, bool> transBack;
  Optional<3, BattleHeroInfo> transformHero;
  Undeclared undeclared;
};

// Buffs

/// A buff is put on a fighter.
struct SkillEvent_AddBuff {
  static constexpr GameMessageDefine messageId{5504};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> buffId;
  Optional<4, int32_t> buffNum;  // layers
  Optional<5, int32_t> fuseId;   // the BuffFusionInfo that made it; 0 for none
  Optional<6, int32_t> life;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

/// A buff's icon shows other layers; the fighter's record stays as it is.
struct SkillEvent_BuffLayerChange {
  static constexpr GameMessageDefine messageId{5506};
  Optional<1, int32_t> ownerPos;
  Optional<2, int32_t> buffId;
  Optional<3, int32_t> buffNum;  // layers now
  Optional<4, int32_t> life;
  Optional<5, bool> bLayerUp;  // they rose: its effect plays again
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

/// A buff's layers and life are brought up to date.
struct SkillEvent_UpdateBuff {
  static constexpr GameMessageDefine messageId{5519};
  Optional<1, int32_t> ownerPos;
  Optional<2, int32_t> buffId;
  Optional<3, int32_t> buffNum;  // layers now
  Optional<4, int32_t> life;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

/// A buff leaves a fighter.
struct SkillEvent_RemoveBuff {
  static constexpr GameMessageDefine messageId{5505};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> targetPos;
  Optional<3, int32_t> buffId;
  Optional<7, int32_t> buffGuid;
  Undeclared undeclared;
};

// Gauges and turns

/// A team's skill points change.
struct SkillEvent_AddSP {
  static constexpr GameMessageDefine messageId{5512};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> add;
  Optional<4, int32_t> cur;  // afterwards
  Undeclared undeclared;
};

/// A team's energy changes. Not played.
struct SkillEvent_AddEnergy {
  static constexpr GameMessageDefine messageId{5513};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> add;
  Optional<4, int32_t> cur;
  Undeclared undeclared;
};

/// A fighter's second gauge moves.
struct SkillEvent_AddProgress {
  static constexpr GameMessageDefine messageId{5518};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> teamId;
  Optional<3, int32_t> addProgress;
  Optional<4, int32_t> curProgress;
  Optional<5, int32_t> maxProgress;
  Undeclared undeclared;
};

/// The cool-down of a skill changes.
struct SkillEvent_ChangeCD {
  static constexpr GameMessageDefine messageId{5521};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skillId;
  Optional<3, int32_t> curCD;
  Undeclared undeclared;
};

/// The order of turns changes.
struct SkillEvent_UpdateQueue {
  static constexpr GameMessageDefine messageId{5517};
  Repeated<1, HeroQueueInfo> heroque;
  Undeclared undeclared;
};

// Things to show

/// A passive skill fires.
struct SkillEvent_TriggerPassiveSkill {
  static constexpr GameMessageDefine messageId{5516};
  Optional<1, int32_t> sourcePos;
  Optional<2, int32_t> skillId;
  Undeclared undeclared;
};

/// Texts float up from a fighter.
struct SkillEvent_SpecialMark {
  static constexpr GameMessageDefine messageId{5509};
  Optional<1, int32_t> targetPos;
  Repeated<2, int32_t> markList;  // description ids
  Undeclared undeclared;
};

/// A prompt for the player.
struct SkillEvent_BattleNotice {
  static constexpr GameMessageDefine messageId{5520};
  Optional<1, int32_t> noticeType;  // 1 thunder; no other is shown
  Repeated<2, std::string> noticeParams;
  Undeclared undeclared;
};

/// A skill of the scene begins. Not played.
struct SkillEvent_StartSceneSkill {
  static constexpr GameMessageDefine messageId{5510};
  Optional<1, int32_t> sceneSkillId;
  Optional<2, int32_t> sourcePos;
  Undeclared undeclared;
};

/// A skill of the scene ends. Not played.
struct SkillEvent_StopSceneSkill {
  static constexpr GameMessageDefine messageId{5511};
  Optional<1, int32_t> sceneSkillId;
  Undeclared undeclared;
};

MessageFamily SkillEventMessages();

}  // namespace vextor
