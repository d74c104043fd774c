/*
 * Plays a battle's records as a state machine. The On... methods store a record and set the state,
 * and OnTick moves on when a countdown runs out or a fighter's timeline ends. A round goes from
 * the moving queue, through passive skills if it has time for them, to waiting for its logic, then
 * the skill, the extra attacks and the end. OnRoundEnd plays whatever is left and then matches the
 * fighters' health with the record. Settle takes the same path at once, without waiting for time
 * or timelines.
 */
#include "game/battle/mode/BattlePerformParser.h"

#include "engine/LogSystem.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/mode/ModBattle.h"
#include "game/common/Prompt.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

/// Takes this frame off the seconds that are left; true if none were.
bool RanOut(float& seconds) {
  // The check comes before the subtraction, so the frame that uses up the time still returns
  // false. With 0.05 left and frames of 0.03, the third call is the first to return true.
  if (!(seconds > 0)) return true;
  seconds -= Time::Delta();
  return false;
}

}  // namespace

void BattlePerformParser::Settle() {
  // The opening lasts from the battle's start until its passive skills are over. A round that came
  // meanwhile begins here, which sets RoundQueMove, so the next block lands its start in the same
  // call.
  if (curState_ == Parse_State::BattleStart || isInitPassSkill_) {
    Land(curBattleStart_.OnBattleStart.Edit());
    isInitPassSkill_ = false;
    curState_ = Parse_State::RoundStart;
    if (curRoundStart_) BeginRound();
  }
  // Here a round record must exist: RoundQueMove is set only by BeginRound, and the opening's
  // passive skills were dealt with above.
  if (curState_ == Parse_State::RoundQueMove || curState_ == Parse_State::PasstiveSkillShow) {
    Land(curRoundStart_->OnRoundStart.Edit());
    // The turn is not announced here; turnIsComing_ stays set and OnRoundLogic makes up for it.
    curState_ = Parse_State::RoundStart;
  }
  if (curState_ == Parse_State::RoundSkillLogic || curState_ == Parse_State::RoundExtraAttack) OnRoundEnd();
}

void BattlePerformParser::Land(SkillPeriod& period) {
  // Hits already on their way land before later events, and deaths are checked once both have
  // taken effect.
  mod_.LandOpenHits();
  events_.ParseAllLeftPeriod(period);
  mod_.CheckAvatarsDead();
}

void BattlePerformParser::OnBattleStart(const GameBattle_BattleStart& record) {
  curBattleStart_ = record;
  curRoundStart_.reset();
  curState_ = Parse_State::BattleStart;
  heroPassSkillTime_ = record.passiveSkillTime;
}

void BattlePerformParser::OnRoundStart(const GameBattle_RoundStart& record) {
  curRoundStart_ = record;
  // While the fighters enter, the record only waits; TickPassiveSkills or Settle begins the round
  // later.
  if (curState_ != Parse_State::BattleStart) BeginRound();
}

void BattlePerformParser::BeginRound() {
  const GameBattle_RoundStart& round = *curRoundStart_;
  curRoundLogic_.reset();
  curSkill_.reset();
  turnIsComing_ = true;
  // Passive skills still on show keep their state and their time. For a round that arrives during
  // the opening's show, BeginRound therefore runs again once that time is up.
  if (curState_ != Parse_State::PasstiveSkillShow || heroPassSkillTime_ <= 0) {
    curState_ = Parse_State::RoundQueMove;
    heroPassSkillTime_ = round.passiveSkillTime;
  }
  mod_.InitRound(round);
  heroQueTime_ = round.queTime;
  // Posted for the first round only; the exchange clears the flag for the life of the parser.
  if (std::exchange(isFirstTimeRun_, false)) {
    PostEvent(MessageDefine::OnRoundStart, RoundStartArgs{.isSelf = round.hero->owner == GetSelfGuid()});
  }
  if (round.isBossCreazy) ShowPromptByDesId("BATTLE_BOSS_FRENZY");
}

void BattlePerformParser::BeginTurn() {
  // Clearing the flag makes this happen once per round, whether the countdowns or an early logic
  // record get here first.
  if (std::exchange(turnIsComing_, false)) mod_.AfterRoundStart();
}

void BattlePerformParser::OnRoundLogic(const GameBattle_RoundLogic& record) {
  BeginTurn();
  curState_ = Parse_State::RoundSkillLogic;
  // The parser works on its own copy, because playing a period takes the events out of it.
  GameBattle_RoundLogic& logic = curRoundLogic_.emplace(record);
  curSkill_ = {logic.sourcePos, logic.skillId, logic.mainTargets};
  mod_.StartRoundLogic(logic);
  events_.ParseAtOnce(logic.OnSkillStart.Edit());
  PostEvent(MessageDefine::OnDeleteItemList, IntArg{logic.useItemIndex});
  // Without a skill or main targets there is no timeline to wait for. If there are no extra
  // attacks either, the round ends within this very call.
  if (logic.OnSkill.Has() && !logic.mainTargets.empty()) {
    ParsePeriod(logic.OnSkill.Edit());
  } else {
    SwitchToExtraAttack();
  }
}

void BattlePerformParser::OnStageEnd(SkillPeriod period) {
  // Final health is matched by position alone, so old values could otherwise be applied to the
  // next wave's fighters.
  if (curRoundLogic_) curRoundLogic_->heroFinalHp.clear();
  events_.ParseAllLeftPeriod(period);
}

void BattlePerformParser::OnTick() {
  // Each step works on the state that the one before has left.
  if (curState_ == Parse_State::BattleStart) TickOpening();
  // A change of state is followed up in the same frame: when the skill ends here, the first extra
  // attack is already looked at by the next line.
  if (curState_ == Parse_State::RoundSkillLogic) TickSkill();
  if (curState_ == Parse_State::RoundExtraAttack) TickExtraAttack();
  if (curState_ == Parse_State::RoundQueMove) TickQueue();
  if (curState_ == Parse_State::PasstiveSkillShow) TickPassiveSkills();
}

void BattlePerformParser::TickOpening() {
  if (!RanOut(bronTime_)) return;
  // Tells TickPassiveSkills and Settle that the skills on show belong to the battle, not to a
  // round. The state is passed through even when their time is 0.
  isInitPassSkill_ = true;
  curState_ = Parse_State::PasstiveSkillShow;
  events_.ParseAtOnce(curBattleStart_.OnBattleStart.Edit());
}

void BattlePerformParser::TickSkill() {
  const Avatar* source = mod_.GetAvatarByPos(curRoundLogic_->sourcePos);
  // A timeline that has ended is not enough: curSkillNeedWait can hold the skill open for longer.
  if (!source || !source->IsSkillTimelinePlayEnd() || source->curSkillNeedWait) return;
  FinishSkill(curRoundLogic_->sourcePos, curRoundLogic_->OnSkill.Edit());
  mod_.CheckAvatarsDead();
  SwitchToExtraAttack();
}

void BattlePerformParser::TickExtraAttack() {
  const ExtraAttackLogic* attack = CurExtraAttack();
  const Avatar* source = attack ? mod_.GetAvatarByPos(attack->sourcePos) : nullptr;
  // A missing attack or attacker ends the whole round; OnRoundEnd still plays the events of the
  // remaining attacks.
  if (!source) return OnRoundEnd();
  if (!source->IsSkillTimelinePlayEnd()) return;
  mod_.CheckAvatarsDead();
  NextExtraAttack();
}

void BattlePerformParser::TickQueue() {
  // The exchange is evaluated first, so the flag is used up in PVP too, though nothing is shown
  // there.
  if (std::exchange(isStartPlayRoundMsg_, false) && !mod_.IsPVP()) mod_.ShowRoundUI();
  if (!RanOut(heroQueTime_)) return;
  const bool showsPassiveSkills = heroPassSkillTime_ > 0;
  curState_ = showsPassiveSkills ? Parse_State::PasstiveSkillShow : Parse_State::RoundStart;
  events_.ParseAtOnce(curRoundStart_->OnRoundStart.Edit());
  // With passive skills to show, the announcement waits until TickPassiveSkills has finished them.
  if (!showsPassiveSkills) BeginTurn();
}

void BattlePerformParser::TickPassiveSkills() {
  if (!RanOut(heroPassSkillTime_)) return;
  mod_.LandOpenHits();  // the turn begins with all that the passive skills have done
  curState_ = Parse_State::RoundStart;
  if (!std::exchange(isInitPassSkill_, false)) {
    BeginTurn();
  } else if (curRoundStart_) {
    BeginRound();  // it came during the opening
  }
  heroPassSkillTime_ = 0;
}

void BattlePerformParser::ContinueParse(bool onlyAct) {
  if (curState_ == Parse_State::RoundSkillLogic) {
    SkillPeriod& skill = curRoundLogic_->OnSkill.Edit();
    // The flag matters only to the main skill; an extra attack always plays up to and including
    // its next Act. In other states nothing happens.
    if (onlyAct) {
      events_.ParsePeriod_Act(skill);
    } else {
      ParsePeriod(skill);
    }
  } else if (ExtraAttackLogic* attack = CurExtraAttack()) {
    ParsePeriod(attack->extraPeriod.Edit());
  }
}

void BattlePerformParser::SwitchToExtraAttack() {
  curState_ = Parse_State::RoundExtraAttack;
  // One before the first, so that NextExtraAttack finds no previous attack to finish. With two
  // attacks the index runs -1, 0, 1, 2, and at 2 the round ends.
  curExtraAttackIndex_ = -1;
  NextExtraAttack();
}

void BattlePerformParser::NextExtraAttack() {
  if (ExtraAttackLogic* last = CurExtraAttack()) FinishSkill(last->sourcePos, last->extraPeriod.Edit());
  ++curExtraAttackIndex_;
  ExtraAttackLogic* attack = CurExtraAttack();
  if (!attack) return OnRoundEnd();
  curSkill_ = {attack->sourcePos, attack->skillId, attack->mainTargets};
  // The events up to the first Act are played before the attacker's timeline starts; ContinueParse
  // fetches the later ones.
  ParsePeriod(attack->extraPeriod.Edit());
  if (Avatar* source = mod_.GetAvatarByPos(attack->sourcePos)) {
    source->StartSkill(attack->skillId, attack->mainTargets, 0, false);
  }
}

ExtraAttackLogic* BattlePerformParser::CurExtraAttack() {
  // The result points into curRoundLogic_ and must not be kept beyond the round.
  if (curState_ != Parse_State::RoundExtraAttack) return nullptr;
  auto& attacks = curRoundLogic_->OnExtraAttack;
  return curExtraAttackIndex_ >= 0 && curExtraAttackIndex_ < std::ssize(attacks) ? &attacks[curExtraAttackIndex_]
                                                                                 : nullptr;
}

/// Plays what the skill's timeline has not asked for, in its order.
void BattlePerformParser::FinishSkill(int sourcePos, SkillPeriod& period) {
  Avatar* source = mod_.GetAvatarByPos(sourcePos);
  // Only this fighter's open hits land, ahead of the rest of the period; other fighters' hits stay
  // under way.
  if (source && source->actEvent) source->LandOpenHits();
  events_.ParseAllLeftPeriod(period);
}

/// Whatever is still on its way befalls the fighters first: after the final health it would count twice.
void BattlePerformParser::OnRoundEnd() {
  PostEvent(MessageDefine::OnRoundEnd);
  // A round whose logic never came has nothing to play, but its end has been posted all the same.
  if (!curRoundLogic_) return;
  GameBattle_RoundLogic& logic = *curRoundLogic_;
  // Reads the old state while setting the new one. Only a main skill still playing needs its rest
  // played below; otherwise the switch to extra attacks came after it.
  const bool cutShort = std::exchange(curState_, Parse_State::RoundEnd) == Parse_State::RoundSkillLogic;

  mod_.LandOpenHits();
  if (cutShort) events_.ParseAllLeftPeriod(logic.OnSkill.Edit());
  // Covers attacks that never started. One that was under way brings only its rest, as ParsePeriod
  // takes out what it plays.
  for (ExtraAttackLogic& attack : logic.OnExtraAttack) events_.ParseAllLeftPeriod(attack.extraPeriod.Edit());
  events_.ParseAllLeftPeriod(logic.OnRoundEnd.Edit());
  // If 120 is shown and the record says 100, the fighter is set to 100. Empty positions and
  // matching values are passed over.
  for (const BattleHeroHp& truth : logic.heroFinalHp) {
    Avatar* fighter = mod_.GetAvatarByPos(truth.pos);
    if (!fighter || *fighter->battleHeroInfo.attr->hp == truth.hp) continue;
    LogSystem::Warn("health corrected in round {0} at position {1}: {2} was shown, {3} is true", *logic.curRound,
                    *truth.pos, *fighter->battleHeroInfo.attr->hp, *truth.hp);
    fighter->FixHp(truth.hp);
  }
  // Checked last, because the correction itself may change who is dead.
  mod_.CheckAvatarsDead();
}

}  // namespace vextor
