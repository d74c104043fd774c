// The shooter's fighters and missiles in the scene. They borrow the battle's fighter, its bar and its effects.
#pragma once

#include "engine/scene/SceneRef.h"
#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"
#include "game/shooter/ShooterView.h"

namespace vextor {

class Avatar;
struct Timeline;

class FighterInScene : public FighterLook {
 public:
  /// The asset of its figure; empty for a name that no hero has, whose template must then show one itself.
  static std::string FigurePath(const std::string& avatarName);

  explicit FighterInScene(std::string avatarName);
  ~FighterInScene() override;

  void Place(Vec3 feet) override;
  void FaceLeft(float size) override;
  void Enter(MiniAvatarState state) override;
  void ShowHp(int hp, int most) override { hpBar_.Value(hp, most); }
  void Flash() override;
  void Pulse(Color origin, Color target) override;
  void ShowEffect(const std::string& name, bool on) override;
  std::optional<Vec3> ShotPoint() const override;

 private:
  void PlayTimeLine(std::string_view clip, bool loop);

  const std::string avatarName_;
  Avatar& avatar_;
  Node hpBar_;
  std::shared_ptr<const Timeline> playing_;
  Lifetime life_;
};

/// From a template whose children "charge", "fly" and "boom" may each be missing.
class MissileInScene : public MissileLook {
 public:
  MissileInScene(const std::string& asset, Vec2 scale);
  ~MissileInScene() override { object_.Destroy(); }

  void Place(Vec3 position) override;
  void Enter(MiniBulletState state) override;
  bool HasExplosion() const override { return object_ && object_->Find("boom"); }
  bool IsGone() const override { return !object_; }

 private:
  const ObjectRef object_;
};

}  // namespace vextor
