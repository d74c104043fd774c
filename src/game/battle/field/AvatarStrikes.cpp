// A fighter's side of a skill: delivering acts, taking hits, health and death.
#include <random>

#include "engine/LogSystem.h"
#include "framework/event/EventSystem.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/EffectTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/battle/field/BattleHost.h"
#include "game/battle/field/Bullet.h"
#include "game/battle/field/PrefabEffect.h"

namespace vextor {
namespace {

constexpr int hitEffectLayer = 2000;
constexpr int revivalText = 88000014;
constexpr int mostActs = 999;

int ClampedHp(int64_t hp, int most) { return static_cast<int>(std::clamp<int64_t>(hp, 0, std::max(most, 0))); }

}  // namespace

void Avatar::Attack(const AttackInfo& attackInfo, Strike strike) {
  if (strike == Strike::Simulated) {
    if (actEvent) Deliver(*actEvent, attackInfo, strike);
    return;
  }
  if (auto act = std::exchange(actEvent, {})) Deliver(*act, attackInfo, strike);
  DivAttackFin();
}

void Avatar::DivAttack(const AttackInfo& attackInfo) {
  auto act = std::exchange(actEvent, {});
  if (act) Deliver(*act, attackInfo, Strike::Real);
  if (!actEvent) actEvent = std::move(act);
}

void Avatar::DivAttackFin() {
  if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->ContinueParseSkillPeriod(false);
}

void Avatar::Deliver(SkillEvent_Act& act, const AttackInfo& attackInfo, Strike strike) {
  for (SkillEvent_Hit& hit : act.hitList) {
    Avatar* struck = FighterAt(hit.targetPos);
    if (!struck) continue;
    if (act.isAtk) struck->Attacked(attackInfo, hit, strike);
    if (strike == Strike::Real) struck->OnHit(hit);
  }
}

void Avatar::Attacked(const AttackInfo& attackInfo, const SkillEvent_Hit& hit, Strike strike) {
  using enum StateType;
  FlashColor(attackInfo.flashColor, attackInfo.flashTime);
  const std::string& action = attackInfo.AtkedAction;
  if (state_ == Dead) {
    // The fallen stay down.
  } else if (action == "atked_light") {
    ChangeAvatarState(Atked_Light);
  } else if (state_ == Floated || state_ == FloatedAttacked) {
    if (action.empty()) ChangeAvatarState(Floated);
  } else if (action == "floated") {
    ChangeAvatarState(FallEnd);
  } else if (action.empty() || action == "add_atk") {
    ChangeAvatarState(Atked);
  }
  if (!attackInfo.hitEffectName.empty()) ShowHitEffect(attackInfo, hit);
  if (strike == Strike::Real) UpdateAvatarBar(false);
}

void Avatar::ShowHitEffect(const AttackInfo& attackInfo, const SkillEvent_Hit& hit) {
  SceneObject* effect = SpawnEffect(AssetPath::HitEffect(attackInfo.hitEffectName), hitEffectLayer);
  if (!effect) return LogSystem::Error("No Find Effect/HitEffect/{0}", attackInfo.hitEffectName);
  avataEffectCtrl.Adopt(*effect);
  Vec3 offset = attackInfo.hitEffectOffset;
  if (place.OnRight()) offset.x = -offset.x;
  effect->position = Position() + Vec3{0, static_cast<float>(BodyHeight() / 2), 0} + offset;

  std::mt19937 dice(static_cast<uint32_t>((Time::Now() + pos.number) * 100));
  const float chance = std::uniform_real_distribution(-0.2f, 0.2f)(dice);
  const Avatar* source = FighterAt(hit.sourcePos);
  const float facing = source && source->Position().x > Position().x ? -1 : 1;
  effect->scale = attackInfo.randomScale ? Vec2{facing + chance, facing + chance} : Vec2{facing, 1};
  if (attackInfo.randomRotate) effect->rotation = chance * 500;
}

void Avatar::OnHit(SkillEvent_Hit& hit) {
  if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->ParsePeriod(hit.hitPeriod.Edit());
  UpdateAvatarBar(false);
  Trace(Format("OnSkillEvent_Hit!   Source:{0}    Target:{1}", *hit.sourcePos, *hit.targetPos));
}

/// Uses up so many acts, as far as there are any.
std::shared_ptr<BulletHits> Avatar::CollectHits(int acts) {
  auto collected = std::make_shared<BulletHits>();
  for (int i = 0; i < acts && actEvent; ++i) {
    const SkillEvent_Act act = *std::exchange(actEvent, {});
    collected->hits.insert(collected->hits.end(), act.hitList.begin(), act.hitList.end());
    collected->hitCount.push_back(act.hitList.size());
    if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->ContinueParseSkillPeriod(true);
  }
  return collected;
}

void Avatar::CreateBullet(const BulletOrder& order) {
  const BulletTableData* row = Table<BulletDataSet>().GetBulletData(order.bulletID);
  if (!row) return LogSystem::Error("Can not find bullet with ID:{0}", order.bulletID);
  if (order.isOnlyShowBullet) return Fire(*row, order, std::make_shared<BulletHits>());
  if (!actEvent) return;

  const auto all = CollectHits(order.isMultBullet ? mostActs : row->hitTimes);
  if (IsBomb(*row)) return Fire(*row, order, all);
  all->hitCount.clear();
  if (order.isMultBullet) return Fire(*row, order, all);

  std::map<int, BulletHits> byTarget;
  for (SkillEvent_Hit& hit : all->hits) byTarget[hit.targetPos].hits.push_back(std::move(hit));
  for (auto& [position, hits] : byTarget) Fire(*row, order, std::make_shared<BulletHits>(std::move(hits)));
}

void Avatar::Fire(const BulletTableData& row, const BulletOrder& order, std::shared_ptr<BulletHits> hits) {
  openHits_.push_back(hits);
  if (Bullet::Fire(row, *this, hits, order)) return;
  while (!hits->hits.empty()) hits->Land({}, Strike::Real);  // unseen, but not lost
}

void Avatar::AddBullet(Bullet& bullet) {
  std::erase_if(bulletList_, std::logical_not());
  bulletList_.emplace_back(bullet);
}

bool Avatar::HasOpenHits() const {
  return std::ranges::any_of(openHits_, [](const auto& open) { return !open->hits.empty(); });
}

void Avatar::LandOpenHits() {
  SkillEvent_Act left;
  for (const auto& open : std::exchange(openHits_, {})) {
    std::ranges::move(std::exchange(open->hits, {}), std::back_inserter(left.hitList));
  }
  if (auto act = std::exchange(actEvent, {})) std::ranges::move(act->hitList, std::back_inserter(left.hitList));
  Deliver(left, {}, Strike::Real);
}

void Avatar::RemoveAllBullet() {
  for (const auto& bullet : std::exchange(bulletList_, {})) bullet.Destroy();
  openHits_.clear();
}

void Avatar::OnDamage(const SkillEvent_Damage& msg) {
  auto& hp = battleHeroInfo.attr.Edit().hp;
  hp = ClampedHp(int64_t{hp} - msg.damage, INT32_MAX);
  if (bar_) bar_->ShowDamageNum(msg);
  UpdateAvatarBar(false);
  Trace(Format("OnSkillEvent_Dam!   Source:{0}    Target:{1}    Hp:-{2} Hp:{3}", *msg.sourcePos, *msg.targetPos,
               *msg.damage, *hp));
}

void Avatar::OnHeal(const SkillEvent_Heal& msg) {
  BattleHeroAttr& attr = battleHeroInfo.attr.Edit();
  attr.hp = ClampedHp(int64_t{attr.hp} + msg.heal, attr.MaxHp);
  if (bar_) bar_->ShowHealNum(msg.heal, msg.specialMark.empty() ? 0 : msg.specialMark.front());
  UpdateAvatarBar(false);
}

void Avatar::OnRelive(const SkillEvent_Relive& msg) {
  OnShowDescription(revivalText, TipKind::BuffUp);
  battleHeroInfo.attr.Edit().hp = *msg.hp;
  if (bar_) bar_->ShowHealNum(msg.hp, 0);
  ShowAvater();
  ChangeAvatarState(StateType::Stand);
  FollowBuffs();
  UpdateAvatarBar(false);
}

void Avatar::OnAddProcess(const SkillEvent_AddProgress& msg) {
  battleHeroInfo.attr.Edit().progress = *msg.curProgress;
  UpdateAvatarBar(false);
}

void Avatar::OnChangeCD(const SkillEvent_ChangeCD& msg) {
  const auto change = [&](BattleHeroInfo& hero) {
    const auto entry = std::ranges::find(hero.coolDownList, *msg.skillId, &SkillCoolDown::skillId);
    if (entry != hero.coolDownList.end()) entry->cooldown = *msg.curCD;
    return entry != hero.coolDownList.end();
  };
  if (!change(battleHeroInfo)) return;
  if (GameBattle_RoundStart* round = CurrentRound()) change(round->hero.Edit());
  PostEvent(MessageDefine::OnSkillInfoChange);
}

void Avatar::SetHp(int hp) {
  if (hp > 0) battleHeroInfo.attr.Edit().hp = hp;
}

void Avatar::FixHp(int hp) {
  const int lost = ClampedHp(int64_t{battleHeroInfo.attr->hp} - hp, INT32_MAX);
  if (lost > 0) return OnDamage({.sourcePos = -1, .targetPos = *battleHeroInfo.pos, .damage = lost, .hp = hp});
  if (hp == battleHeroInfo.attr->hp) return;
  battleHeroInfo.attr.Edit().hp = hp;
  UpdateAvatarBar(false);
}

void Avatar::CheckDead() {
  if (!battleHeroInfo.attr.Has() || !IsDead() || state_ == StateType::Dead) return;
  Dead();
  shadow.active = false;
}

void Avatar::Dead() {
  ChangeAvatarState(StateType::Dead);
  MoveBack();
  if (SceneObject* effect = SpawnEffect(AssetPath::BattleEffect("dead"))) {
    avataEffectCtrl.Adopt(*effect);
    effect->position = Position();
    effect->scale = {place.OnRight() ? -1.f : 1.f, 1};
  }
  if (bar_) bar_->speedBar.ValueTo(0, 0).Finish();
  RemoveEffect();
  selectEffect_.Destroy();
}

}  // namespace vextor
