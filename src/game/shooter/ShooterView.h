// How the shooter's rules are seen. These bases show nothing, so a whole game can be played without a scene.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "game/shooter/Lanes.h"

namespace vextor {

enum class MiniAvatarState { Stand, Run, Shot, BeAtk, Dead, PreUseSkill, UseSkill, AfterUseSkill, FallDown, WinPos };
enum class MiniBulletState { Init, Fly, Boom, End };

/// A fighter is seen as long as this is kept.
class FighterLook {
 public:
  virtual ~FighterLook() = default;

  virtual void Place(Vec3 /*feet*/) {}
  virtual void FaceLeft(float /*size*/) {}
  virtual void Enter(MiniAvatarState) {}
  virtual void ShowHp(int /*hp*/, int /*most*/) {}
  virtual void Flash() {}
  virtual void Pulse(Color /*origin*/, Color /*target*/) {}
  virtual void ShowEffect(const std::string& /*name*/, bool /*on*/) {}

  /// Where its bullets start, from its feet. A fighter without that point fires none.
  virtual std::optional<Vec3> ShotPoint() const { return Vec3{}; }
};

/// The same for a bullet or a bomb.
class MissileLook {
 public:
  virtual ~MissileLook() = default;

  virtual void Place(Vec3) {}
  virtual void Enter(MiniBulletState) {}
  virtual bool HasExplosion() const { return true; }
  virtual bool IsGone() const { return false; }  ///< it has ended by itself
};

class ShooterView {
 public:
  virtual ~ShooterView() = default;

  virtual Lanes CurrentLanes() const { return Lanes::For({1280, 720}); }

  virtual std::unique_ptr<FighterLook> NewFighter(const std::string& /*avatarName*/) {
    return std::make_unique<FighterLook>();
  }
  virtual std::unique_ptr<MissileLook> NewMissile(const std::string& /*asset*/, Vec2 /*scale*/) {
    return std::make_unique<MissileLook>();
  }

  virtual void ShowWave(const std::string& /*description*/) {}
  virtual void ShowScore(int /*total*/) {}
  virtual void ShowEnd(int /*total*/, bool /*won*/) {}
};

}  // namespace vextor
