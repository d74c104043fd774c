// Beside the strikes themselves, the clips that steer a timeline by the acts that are left.
#include "game/battle/clips/StrikeClips.h"

#include "engine/LogSystem.h"
#include "engine/scene/TimelinePlayer.h"
#include "game/battle/field/BattleHost.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {

void AttackPlayable::Start(const ClipContext& clip) const {
  if (Avatar* avatar = FighterOf(clip)) avatar->Attack(attackInfo);
}

void CreateBullet::Start(const ClipContext& clip) const {
  Avatar* avatar = FighterOf(clip);
  if (!avatar) return;
  if (std::ranges::count(checkWeatherBulletList, bulletID) && avatar->actEvent && !avatar->actEvent->hitList.empty()) {
    const Avatar* first = FighterAt(avatar->actEvent->hitList.front().targetPos);
    if (first && first->IsDead()) return avatar->playableDirector.Stop();
  }
  const Vec3 from{avatar->place.OnRight() ? -offset.x : offset.x, offset.y, offset.z};
  avatar->CreateBullet({bulletID, from, needAutoRotation, isMultBullet, isOnlyShowBullet});
}

/// Fires the projectile of the secret area's item in use.
struct ItemBullet {
  void Start(const ClipContext& clip) const {
    const BattleHost* host = BattleRoom::Find<BattleHost>();
    const auto* item = host ? host->secretareaItemTableData : nullptr;
    CreateBullet{item ? item->bulletid : 0, offset, needAutoRotation, isMultBullet, isOnlyShowBullet}.Start(clip);
  }

  Vec3 offset;
  bool needAutoRotation = true;
  bool isMultBullet = false;
  bool isOnlyShowBullet = false;
};

/// On a timeline of a projectile's own.
struct BulletAttack {
  void Start(const ClipContext& clip) const {
    Bullet* bullet = clip.object.GetInParents<Bullet>();
    if (!bullet) return;
    if (bulletEnd) return bullet->BulletEnd();
    bullet->BulletHit(attackInfo, Strike::Real);
  }

  AttackInfo attackInfo;
  bool bulletEnd = false;
};

struct SimulateAtkHit {
  void Start(const ClipContext& clip) const {
    if (Avatar* avatar = FighterOf(clip)) avatar->Attack(attackInfo, Strike::Simulated);
  }

  AttackInfo attackInfo;
};

namespace {

bool NoActLeft(const ClipContext& clip) {
  const Avatar* avatar = FighterOf(clip);
  return BattleRoom::Find() && avatar && !avatar->actEvent;
}

}  // namespace

struct CheckAttackJump {
  void Start(const ClipContext& clip) const {
    Avatar* avatar = FighterOf(clip);
    if (!avatar || jumpTimeMsec == 0 || !NoActLeft(clip)) return;
    avatar->playableDirector.SetTime(avatar->playableDirector.Time() + jumpTimeMsec / 1000.0);
  }

  int jumpTimeMsec = 0;
};

struct CheckNextAttack {
  void Start(const ClipContext& clip) const {
    if (NoActLeft(clip)) clip.object.Get<TimelinePlayer>()->Stop();
  }
};

struct GoBackTimelineAsset {
  float goBackToTime = 0;
};

struct GoBackTimeline : GoBackTimelineAsset {
  static constexpr int mostPasses = 50;

  void Start(const ClipContext& clip) {
    Avatar* avatar = FighterOf(clip);
    if (!avatar) return;
    if (++passes > mostPasses) return LogSystem::Error("A timeline of {0} goes back without end", avatar->object.name);
    avatar->playableDirector.SetTime(goBackToTime);
  }

  int passes = 0;
};

struct CheckDeadPlayable {
  void Start(const ClipContext&) const {
    if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->CheckAvatarsDead();
  }
};

struct KeepStateAsset {
  bool keepState = true;
};

/// It lasts beyond the skill, unless a later clip lets go. That counts also if the skill ends before it, in whichever
/// of its passes.
struct KeepState : KeepStateAsset {
  void Build(const ClipContext& clip) {
    const TimelinePlayer* skill = SkillOf(clip);
    letGoLater = keepState && skill && skill->HasAtEnd(name);
    if (!keepState) LetGoAtEnd(clip);
  }

  void Start(const ClipContext& clip) const {
    if (Avatar* avatar = FighterOf(clip)) avatar->endStadyState = keepState;
    AtSkillEnd(clip, name);
    if (letGoLater) LetGoAtEnd(clip);
  }

  void LetGoAtEnd(const ClipContext& clip) const {
    if (!FighterOf(clip)) return;
    AtSkillEnd(clip, name, [fighter = SceneRef<Avatar>(FighterOf(clip))] {
      if (fighter) fighter->endStadyState = false;
    });
  }

  static constexpr char name[] = "KeepState";
  bool letGoLater = false;
};

struct SetTimeScale {
  static void Multiply(float factor) {
    if (const BattleHost* host = BattleRoom::Find<BattleHost>())
      Loop::Instance().timeScale = host->GetBaseTimeScale() * factor;
  }

  void Start(const ClipContext&) const {
    if (timeScale > 0) Multiply(timeScale);  // at a standstill this clip would never end
  }
  void Stop(const ClipContext&) const { Multiply(1); }

  float timeScale = 0;
};

void AddStrikeClips(ClipKinds& kinds) {
  kinds.Add<AttackPlayable>("AttackPlayable");
  kinds.Add<SimulateAtkHit>("SimulateAtkHit");
  kinds.Add<CreateBullet>("CreateBullet");
  kinds.Add<ItemBullet>("ItemBullet", {"attackInfo", "bulletID", "checkWeatherBulletList"});
  kinds.Add<BulletAttack>("BulletAttack");
  kinds.Add<CheckAttackJump>("CheckAttackJump");
  kinds.Add<CheckNextAttack>("CheckNextAttack");
  kinds.Add<GoBackTimeline, GoBackTimelineAsset>("GoBackTimeline");
  kinds.Add<CheckDeadPlayable>("CheckDeadPlayable");
  kinds.Add<KeepState, KeepStateAsset>(KeepState::name);
  kinds.Add<SetTimeScale>("SetTimeScale");
}

}  // namespace vextor
