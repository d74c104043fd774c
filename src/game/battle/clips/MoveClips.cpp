#include "game/battle/clips/MoveClips.h"

#include "engine/LogSystem.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/BattleHost.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

constexpr float groundHeight = 205;

}  // namespace

struct MovePlayableAsset {
  bool changeLayer = true;         ///< the fighter's drawing order counts from its target's
  bool changeTargetLayer = false;  ///< the target comes to the front too
  bool moveToTarget = false;
  bool teleport = false;
  Vec3 offset{-100, 0, 0};
  bool moveBack = false;
  bool backTeleport = false;
  bool moveToCenter = false;  ///< in place of the target
};

/// Carries the fighter to its target, or home again. Leaders stay where they are.
struct MovePlayable : MovePlayableAsset {
  static constexpr Vec3 center{595, groundHeight, -202};
  static constexpr int inFront = 1000;
  static constexpr int chaosState = 6;

  void Build(const ClipContext& clip) {
    const Avatar* avatar = FighterOf(clip);
    if (!avatar) return;
    offset = ForSideOf(*avatar, offset);
    target = avatar->target;
    if (changeLayer && target) targetLayer = target->avatarAnimLayer();
  }

  void Start(const ClipContext& clip) {
    Avatar* avatar = FighterOf(clip);
    if (!avatar || avatar->pos.IsLeader()) return;
    const bool withTarget = changeTargetLayer && target;
    if (withTarget && !moveBack) {
      avatar->ChangeLayer(targetLayer + inFront);
      if (target.Get() != avatar) target->ChangeLayer(targetLayer + inFront - 1);
    }
    if (moveToTarget) {
      if (target && target->pos.side() == avatar->pos.side() && std::ranges::count(avatar->curStateList, chaosState)) {
        avatar->object.scale.x = -avatar->object.scale.x;
        offset = offset * -1;
      }
      if (teleport) {
        avatar->MovePos(offset, targetLayer + inFront);
      } else {
        avatar->ChangeLayer(targetLayer + inFront);
      }
    } else if (moveBack) {
      if (backTeleport || withTarget) avatar->MoveBack();
      if (withTarget) target->MoveBack();
    }
  }

  void Frame(const ClipContext& clip) const {
    constexpr double arrivesEarly = 0.08, returnsEarly = 0.04;
    Avatar* avatar = FighterOf(clip);
    if (!avatar || avatar->pos.IsLeader()) return;
    const double left = clip.length - clip.time;
    const bool returning = moveBack && !backTeleport;
    if (returning && left <= returnsEarly) return avatar->MoveBack();
    if (!moveToCenter && !target) return;
    const Vec3 end = (moveToCenter ? center : target->Position()) + offset;
    if (returning) {
      avatar->object.SetWorldPosition(Lerp(end, avatar->originalPos, ProgressOf(clip)));
    } else if (moveToTarget && !teleport) {
      avatar->object.SetWorldPosition(Lerp(avatar->originalPos, end, left <= arrivesEarly ? 1 : ProgressOf(clip)));
    }
  }

  SceneRef<Avatar> target;
  int targetLayer = -1;
};

struct MoveTargetAsset {
  bool moveBack = false;  ///< they are put down at home, and get up; with a `movePos`, a team sinks there
  bool moveBySpeed = false;
  bool isAllAvatar = false;        ///< all enemies
  bool containSelfAvatar = false;  ///< and the fighter's own side
  Vec3 movePos;
  Vec3 speed, acceleration;
  Ease ease = Ease::InExpo;  ///< of the fall of a whole team; 0 and unknown numbers mean this one too
};

/// Lifts the target, or a team, off its feet and moves it.
struct MoveTarget : MoveTargetAsset {
  struct Lifted {
    SceneRef<Avatar> avatar;
    Vec3 start;
  };

  void Start(const ClipContext& clip) {
    const Avatar* avatar = FighterOf(clip);
    if (!avatar || !avatar->target) return LogSystem::Error("target lost: {0}", clip.object.name);
    const BattleHost* host = BattleRoom::Find<BattleHost>();
    if (!host) return;
    lifted.clear();
    if (!isAllAvatar) return Lift(*avatar->target, clip);
    for (Avatar* other : containSelfAvatar ? host->GetAllAvatar() : host->GetEnemyAvatarByPos(avatar->pos))
      Lift(*other, clip);
  }

  void Lift(Avatar& other, const ClipContext& clip) {
    const bool tooHeavy = other.IsGodBeast() || !other.tableData || other.tableData->bodyType == 1;
    if (tooHeavy || other.State() == StateType::Dead) return;
    const Vec3 start = other.Position();
    other.ChangeAvatarState(StateType::Floated);
    if (moveBack) {
      other.object.SetWorldPosition(other.originalPos);
      other.ChangeAvatarState(StateType::FallEnd);
    } else if (moveBySpeed && isAllAvatar && start.y > other.originalPos.y) {
      other.MoveTweenBack(clip.length / 2, ease > Ease::Linear ? std::min(ease, Ease::InExpo) : Ease::InExpo);
    }
    const bool sinks = isAllAvatar && movePos != Vec3{};
    if (moveBySpeed ? !isAllAvatar : !moveBack || sinks) lifted.push_back({other, start});
  }

  void Frame(const ClipContext& clip) {
    for (const auto& [other, start] : lifted) {
      if (!other) continue;
      if (!moveBySpeed) {
        const Vec3 end = moveBack ? other->originalPos : start + movePos;
        other->object.SetWorldPosition(Lerp(start, end, ProgressOf(clip)));
      } else if (other->Position().y > other->originalPos.y) {
        Vec3 next = other->Position() + speed * Time::Delta();
        next.y = std::max(next.y, other->originalPos.y);
        other->object.SetWorldPosition(next);
        speed = speed + acceleration * Time::Delta();
      }
    }
  }

  void Stop(const ClipContext&) const {
    for (const auto& [other, start] : lifted) {
      if (moveBack && other) other->object.SetWorldPosition(other->originalPos);
    }
  }

  std::vector<Lifted> lifted;
};

void MoveToCenter::Start(const ClipContext& clip) const {
  Avatar* avatar = FighterOf(clip);
  BattleHost* host = BattleRoom::Find<BattleHost>();
  if (!avatar || !host) return;
  if (moveBack) {
    avatar->MoveBack();
    if (avatar->target) avatar->target->MoveBack();
    return ShowOthers(clip);
  }
  Vec3 center = BackGroundManager::Instance().GetMidCenterPos();
  center.y = groundHeight;
  const Vec3 apart = ForSideOf(*avatar, {interval / 2, 0, 0});
  avatar->MoveAssignPos(center - apart, -1);
  HideOthers(clip);
  if (avatar->target) avatar->target->MoveAssignPos(center + apart, -1);
}

/// Carries the fighter in front of the ally whom it protects.
struct ProtectPlayable {
  void Frame(const ClipContext& clip) const {
    Avatar* avatar = FighterOf(clip);
    if (!avatar || !avatar->protextTarget || !moveToTarget) return;
    const Vec3 end = avatar->protextTarget->Position() - ForSideOf(*avatar, offset);
    if (!teleport) return avatar->MoveAssignPos(Lerp(avatar->originalPos, end, ProgressOf(clip)), -1);
    avatar->MoveAssignPos(end, changeLayer && avatar->target ? avatar->target->layer + 1 : 0);
  }

  bool changeLayer = true;
  bool moveToTarget = false;
  bool teleport = false;
  Vec3 offset{-100, 0, 0};  ///< of the ally from the fighter
};

void AddMoveClips(ClipKinds& kinds) {
  kinds.Add<MovePlayable, MovePlayableAsset>("MovePlayable", {"targetObj", "selfPos"});
  kinds.Add<MoveTarget, MoveTargetAsset>("MoveTarget", {"originalPos", "EaseTip"});
  kinds.Add<MoveToCenter>("MoveToCenter");
  kinds.Add<ProtectPlayable>("ProtectPlayable", {"targetObj", "selfPos"});
}

}  // namespace vextor
