// The effects that lie on one fighter. They are known by name, so that each lasting one is there once.
#pragma once

#include <map>

#include "engine/scene/SceneRef.h"
#include "engine/time/Lifetime.h"

namespace vextor {

class Avatar;

/// The numbers are those of a buff's `specialposition`.
enum class EffectSpot { OnFighter = 0, BehindTeam = 1, BeforeTeam = 2 };

struct EffectPlacing {
  bool fixToward = false;  ///< mirrored on the right side
  EffectSpot spot = EffectSpot::OnFighter;
  bool needReset = false;  ///< all of it starts anew, not only its part "start"
};

class AvatarEffectCtrl {
 public:
  explicit AvatarEffectCtrl(Avatar& avatar) : avatar_(avatar) {}

  /// Adds the battle effect of that name, or restarts it.
  void AddBuffEffects(const std::string& path, const EffectPlacing& placing);

  /// An effect that ends by itself, and at the latest with the fighter.
  void Adopt(SceneObject& effect);

  /// And its "_tick".
  void RemoveAvatarEffect(const std::string& path);

  /// That one alone goes half a second later, unless it is added again meanwhile.
  void DelayRemoveAvatarEffect(const std::string& path);

  /// The same for all that it has now.
  void RomoveAllAvaterEffect();

  /// All, at once.
  void OnDestoryRemoveEffect();

  /// Whether that effect has been added and not been taken away since. One that ends by itself stays added.
  bool Has(const std::string& path) const;

  /// The names of those effects.
  std::vector<std::string> Paths() const;

 private:
  struct Lasting {
    ObjectRef object;
    bool leaving = false;
  };

  void Remove(const std::string& path);

  Avatar& avatar_;
  std::map<std::string, Lasting> effects_;  // without an object: it has ended by itself, or has no assets
  std::vector<ObjectRef> passing_;
  Lifetime life_;
};

}  // namespace vextor
