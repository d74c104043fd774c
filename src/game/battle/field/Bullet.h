// A projectile: it charges, flies and explodes, and its explosion lands the hits that it carries.
#pragma once

#include <deque>

#include "engine/scene/SceneRef.h"
#include "game/battle/SkillEventMessages.h"
#include "game/battle/field/AttackInfo.h"

namespace vextor {

class Avatar;
struct BulletTableData;

/// What a clip says of the projectile that it fires.
struct BulletOrder {
  int bulletID = 0;
  Vec3 offset;
  bool needAutoRotation = true;   ///< it turns along its way
  bool isMultBullet = false;      ///< one projectile takes all acts that are left, and leaps from target to target
  bool isOnlyShowBullet = false;  ///< it carries no hits
};

/// The hits still to be landed, shared by all projectiles of a chain.
struct BulletHits {
  /// One hit; of a bomb, all that belong to its next act.
  void Land(const AttackInfo& attackInfo, Strike strike);

  std::deque<SkillEvent_Hit> hits;
  std::deque<size_t> hitCount;  ///< of a bomb: how many hits each landing has
};

/// Whether it bursts over a side or the field, and not on one fighter.
bool IsBomb(const BulletTableData& row);

/// Its looks are the children "charge", "fly" and "boom" of its template; a phase without one is skipped.
class Bullet : public SceneComponent {
 public:
  /// Null when the row's template is missing. With `from` it starts there.
  static Bullet* Fire(const BulletTableData& row, Avatar& owner, std::shared_ptr<BulletHits> hits,
                      const BulletOrder& order, std::optional<Vec3> from = {});

  Bullet(SceneObject& object, const BulletTableData& row, Avatar& owner, std::shared_ptr<BulletHits> hits,
         const BulletOrder& order);

  void Fly();
  void BulletHit(const AttackInfo& attackInfo, Strike strike) { hits_->Land(attackInfo, strike); }
  /// Ends it; a chain goes on with a new one while hits are left.
  void NextBullet();
  void BulletEnd() { object.Destroy(); }

  void Update() override;

 private:
  void Aim(Avatar& owner, std::optional<Vec3> from);
  /// Shows that look alone; tells whether there is one.
  bool ShowPhase(std::string_view phase);

  const BulletTableData& row_;
  const SceneRef<Avatar> owner_;
  const std::shared_ptr<BulletHits> hits_;
  const BulletOrder order_;
  Vec3 targetPos_;
  bool flying_ = false;
};

/// The fields of the component "BulletEvent", which a look of a projectile has.
struct BulletCues {
  enum class Event { ChargeEnd, BoomEnd, BulletHit, SimulateBulletHit, NextBullet, CheckDead };
  struct Cue {
    float time = 0;  ///< since the look was shown
    Event event{};
    std::string text;  ///< of a hit: "effect", or "effect|reaction"
  };

  std::vector<Cue> events;  ///< in the order of their times
  std::string AtkedAction;  ///< the reaction where a hit names none
};

class BulletEvent : public SceneComponent {
 public:
  BulletEvent(SceneObject& object, BulletCues cues) : SceneComponent(object), cues_(std::move(cues)) {}

  void Update() override;
  void Restart() override;

 private:
  void Raise(Bullet& bullet, const BulletCues::Cue& cue) const;

  const BulletCues cues_;
  float age_ = 0;
  size_t next_ = 0;
};

}  // namespace vextor
