// What the battle mode does with the records of the battle's course.
#include "engine/Capped.h"
#include "engine/LogSystem.h"
#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/SkillTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/battle/field/FighterOwners.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/BattleBanners.h"
#include "game/battle/ui/BattleUIWindow.h"
#include "game/sdk/SDKUtil.h"
#include "game/unit/ui/HeroInfoUI.h"

namespace vextor {
namespace {

/// Frozen, stunned or palsied.
bool IsHampered(const Avatar& avatar) {
  return std::ranges::any_of(avatar.curStateList, [](int state) { return state == 1 || state == 2 || state == 11; });
}

bool IsTargetOf(const SkillUnderWay& skill, const Avatar& avatar) {
  return std::ranges::count(skill.targets, avatar.pos.number) > 0;
}

}  // namespace

void ModBattle::RegistBattleEvent() {
  const auto untilTheEnd = [this]<class M>(MessageDefine event, void (ModBattle::*handler)(const M&)) {
    On(event, [this, handler](const M& record) {
      if (endMsg) return;  // a trial that is given up ends without its logic, which plays on
      awaitsRecord = std::same_as<M, GameBattle_BattleStart> || std::same_as<M, GameBattle_NextStage> ||
                     std::same_as<M, GameBattle_BattleEnd>;
      // Nor does the logic wait for the client: a record may come while earlier ones are still being played.
      const bool waits = std::same_as<M, GameBattle_RoundStart> && battleParser.AwaitsFirstRound();
      if (!waits) battleParser.Settle();
      (this->*handler)(record);
    });
  };
  RegistChoiceEvent();
  untilTheEnd(MessageDefine::OnBattleStartMsg, &ModBattle::OnBattleStart);
  untilTheEnd(MessageDefine::OnBattleEndMsg, &ModBattle::OnBattleEnd);
  untilTheEnd(MessageDefine::OnRoundStartMsg, &ModBattle::OnRoundStart);
  untilTheEnd(MessageDefine::OnRoundLogicMsg, &ModBattle::OnRoundLogic);
  untilTheEnd(MessageDefine::OnNextStage, &ModBattle::OnStageEnd);
  untilTheEnd(MessageDefine::OnStageStart, &ModBattle::OnStageStart);
  On(MessageDefine::OnCountDownOver, {this, &ModBattle::ShowBattleUI});
  On(MessageDefine::OnEndBattleDialog, [this] { introBattleEnd = true; });
  On(MessageDefine::OnRoundEnd, [this] { OnRoundEnd(); });
}

void ModBattle::OnBattleStart(const GameBattle_BattleStart& record) {
  constexpr float bannerDelay = 1.2f;
  PostEvent(MessageDefine::TransmitModEnd);
  InitAvatarData(record.heros);
  battleParser.OnBattleStart(record);
  startBanner_.Restart(life, Delayed(bannerDelay, [] { Windows().OpenWindow(std::make_shared<CountDownWindow>()); }));
  SetBaseTimeScale(record.timeScale);
  StartHeartBeat();
}

// A round

void ModBattle::OnRoundStart(const GameBattle_RoundStart& record) {
  startBanner_.Stop();
  if (!WinBattle()) ShowBattleUI();
  maxStage = record.maxStage;
  curStage = record.curStage;
  SetBaseTimeScale(record.timeScale);
  bAutoJumpAllMovie = record.jumpAllMovie;
  const BattlePos acting = record.hero->pos;
  if (isSecretMod && acting.side() == Side::Left && !acting.IsSummoned()) {
    PostEvent(MessageDefine::OnRfreshItemList, ListArg{record.itemList});
  }
  battleParser.OnRoundStart(record);
  for (Avatar* avatar : Avatars()) avatar->CheckSelfState();
  CheckCurForceAvatarsState(record.focusPos);
  if (record.hero.Has() && IsTeamFighter(record.hero)) RevealBattleUI();
}

/// Everybody is at home and seen, nobody is marked, and the camera rests.
void ModBattle::CalmField() {
  LandOpenHits();  // of a passive skill's show; the next record's health has them already
  for (Avatar* avatar : Avatars()) {
    avatar->ResetStateAndPos();
    avatar->RemoveAllBullet();
  }
  ClearAllAvatarMark();
  ResetScene();
}

void ModBattle::InitRound(const GameBattle_RoundStart& round) {
  CalmField();
  UpdateAvatarData(round.heroList);
  RefreshAvatarsSpeedLine(round.heroque, round.queTime);  // of the newcomers too
  if (round.weatherInfo.Has()) effects.UpdateWeather(round.weatherInfo);
  isWeather = effects.Raining();
  CheckAvatarsDead();
}

/// The order of turns has moved and the passive skills have been shown: the turn begins.
void ModBattle::AfterRoundStart() {
  CheckAvatarsDead();
  const GameBattle_RoundStart* round = GetCurRoundInfo();
  if (!round) return;
  const BattleHeroInfo& hero = round->hero;
  const bool isSelf = hero.owner == GetSelfGuid();
  const Avatar* actor = GetAvatarByPos(hero.pos);
  if (actor && round->gainSp > 0 && IsOwnSide(hero.pos)) effects.ShowGodBeastGain(*actor);
  PostEvent(MessageDefine::OnRoundStart, RoundStartArgs{isSelf});
  SetCurAvatarMark(hero.pos);
  if (!isSelf || hero.aiType != 0) return;
  SetTargetAvatarMark(hero.pos);
  if (BattleUIWindow* screen = WinBattle()) screen->OnSkill1Click();
}

void ModBattle::OnRoundLogic(const GameBattle_RoundLogic& record) {
  if (!GetCurRoundInfo()) return;
  if (!WinBattle()) ShowBattleUI();
  SetBaseTimeScale(record.timeScale);
  bAutoJumpAllMovie = record.jumpAllMovie;
  battleParser.OnRoundLogic(record);
  CheckCurForceAvatarsState(GetCurRoundInfo()->focusPos);
}

void ModBattle::StartRoundLogic(const GameBattle_RoundLogic& logic) {
  ClearAllAvatarMark();
  PostEvent(MessageDefine::OnRoundStartPlay);
  Avatar* actor = GetAvatarByPos(logic.sourcePos);
  if (!actor) return;
  const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(logic.skillId);

  if (logic.skillGainSp > 0 && IsOwnSide(actor->pos)) effects.ShowSkillGain(*actor);
  actor->OnSpecialMarkList(logic.specialMark);
  if (actor->IsWeather()) {
    if (skill) actor->PlaySpecialAction(skill->actionName);
  } else if (actor->IsGodBeast()) {
    if (logic.skillId != 0) {
      PostEvent(MessageDefine::OnGodStartSkill);
    } else {
      actor->ChangeAvatarState(StateType::BeastRecover);
    }
  }
  if (logic.mainTargets.empty()) return;

  const bool showsName = skill && skill->skillPop > 0;
  if (showsName) actor->OnShowDescription(skill->skillPop, logic.boomId > 0 ? TipKind::FusedSkill : TipKind::UseSkill);
  actor->ShowOrHideAvaterEffect(false);
  actor->StartSkill(logic.skillId, logic.mainTargets, logic.skillBranch, showsName || IsHampered(*actor));
  if (!skill) LogSystem::Error(" skillId is null :  {0}", *logic.skillId);
}

void ModBattle::OnRoundEnd() const {
  for (Avatar* avatar : Avatars()) avatar->ShowOrHideAvaterEffect(true);
}

void ModBattle::HideOtherAvatar() {
  const SkillUnderWay* skill = CurSkill();
  if (!skill) return LogSystem::Error(" curRoundLogic is null");
  for (Avatar* avatar : Avatars()) {
    if (avatar->IsDead()) {
      avatar->PlayDeadAndHide();
    } else if (avatar->pos != skill->source && !IsTargetOf(*skill, *avatar)) {
      avatar->SetVisible(false);
    }
  }
}

void ModBattle::HideTargetAvatar() {
  const SkillUnderWay* skill = CurSkill();
  for (Avatar* avatar : Avatars()) {
    if (skill && avatar->pos != skill->source && IsTargetOf(*skill, *avatar)) avatar->SetVisible(false);
  }
}

// Waves

void ModBattle::OnStageEnd(const GameBattle_NextStage& record) {
  for (const Avatar* avatar : Avatars()) avatar->avatarBarContr()->speedBar.Value(*avatar->battleHeroInfo.timeline);
  battleParser.OnStageEnd(record.OnStageEnd);
  CalmField();
  for (Avatar* avatar : Avatars()) {
    if (avatar->pos.side() != Side::Left) avatar->ShowDeadEffect();
  }
  AudioManager::Instance().PlayEffect("xiaoshiyinxiao");
  Windows().ClearAllUI();
  curStage = CappedSum(std::max(curStage, 1), 1);
  ShowRoundUI();
  OnNextStage(curStage, maxStage);
  HeroInfoUI::OnHideTip();
}

void ModBattle::ShowRoundUI() const {
  if (maxStage > 1) Windows().OpenWindow(std::make_shared<RoundWindow>(maxStage, curStage));
}

void ModBattle::OnStageStart(const GameBattle_StageStart& record) {
  const bool bossWave = ReplaceWave(record.heros, record.curStage);
  curStage = record.curStage;
  ShowBattleUI();
  if (bossWave) PlayMusic(bossMusic);
  PostEvent(MessageDefine::OnAutoAttackState, BoolArg{isAuto});
  for (Avatar* avatar : GetAllAvatar()) {
    if (!avatar->IsWeather()) avatar->RemoveStrayEffects();
  }
}

// The end

void ModBattle::OnBattleEnd(const GameBattle_BattleEnd& record) {
  startBanner_.Stop();
  battleParser.OnBattleEnd();
  CalmField();
  UpdateAvatarData(record.heros);
  CheckAvatarsDead();
  endMsg = record;
  isWin = Side{*record.winTeam} == teamId;

  const std::string& music = isWin ? victoryMusic : failMusic;
  if (!music.empty()) AudioManager::Instance().PlayEffect(isWin ? "win01_intro" : "fail01_intro");
  PlayMusic(music);
  CheckAvatarsWin(isWin);
  SendLeaveSceneMsg();
  HeroInfoUI::OnHideTip();
}

void ModBattle::CheckAvatarsWin(bool won) const {
  for (Avatar* avatar : Avatars()) {
    if (avatar->pos.side() == teamId) avatar->CheckWin(won);
  }
}

void ModBattle::PlayMusic(const std::string& name) {
  if (!name.empty()) AudioManager::Instance().PlayMusic(name);
}

}  // namespace vextor
