// The camera of a battle: it glides after a focus, keeps within the background, zooms, shakes and blurs.
#pragma once

#include <map>
#include <optional>

#include "engine/Single.h"
#include "engine/scene/SceneRef.h"
#include "engine/time/Tween.h"

namespace vextor {

/// The asset "GameComponent/BattleCamera.json".
struct CameraSettings {
  struct Shake {
    Vec2 strength;  ///< at its start, in units of the world; it dies away
    float seconds = 0.3f;
    float frequency = 20;  ///< swings a second
  };

  float distance = 800;  ///< in front of the focus
  Vec3 defaultPos{640, 360, 0};
  std::map<std::string, Shake, std::less<>> shakes;
};

/// A manager. It drives the main camera while that is active.
class CameraZ : public Single<CameraZ> {
 public:
  static constexpr float usualSmoothness = 0.1f;

  CameraZ();

  /// All back to rest, gliding: focus, offset, field of view, blurs and shake.
  void ReturnToRest();

  /// The focus alone.
  void Reset();

  /// The focus goes to `position`, and from then on with `follow`, if there is one.
  void Focus(Vec3 position, ObjectRef follow = {});

  /// At the focus at once, without gliding.
  void Snap();

  void ZoomTo(float fieldOfView, float seconds);

  /// By the name of a preset.
  void Shake(std::string_view preset);
  void StopShaking() { shake_.reset(); }

  /// Streaks the scene away from a point; without one, from where it was. The blur is off once it has reached 0.
  void BlurTo(float size, float eyes, float seconds, std::optional<Vec3> center = {});

  /// The even blur behind a result.
  void SetMovieBlur(bool on);

  /// Stops the zoom and the change of blur where they are.
  void CleanCameraTween() { tweens_.End(); }

  Vec3 FocusPosition() const { return focus_; }

  float smoothness = usualSmoothness;  ///< seconds by which it lags behind the focus
  Vec2 offset;                         ///< from the focus
  std::optional<Rect> bounds;          ///< that the view stays within at the depth 0

 private:
  struct Shaking {
    CameraSettings::Shake preset;
    double start;
  };

  void Follow(float share);
  Vec2 ShakeOffset();

  CameraSettings settings_;
  Vec3 focus_;
  ObjectRef followObj_;
  Vec3 position_;  // on its way to the focus
  std::optional<Shaking> shake_;
  Tween zooming_, blurring_;
  Lifetime tweens_;
  Subscription late_, resized_;
};

}  // namespace vextor
