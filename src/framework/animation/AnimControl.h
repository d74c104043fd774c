// Lets code drive an object's Animator like a plain clip player: named clips with speeds, wrap modes and fades.
#pragma once

#include <variant>

#include "engine/Single.h"
#include "engine/scene/Animator.h"

namespace vextor {

class Canvas;

/// As a blending time: the entry's own, else the component's default.
inline constexpr float usualTransition = -1;

/// An entry of the clip table.
struct AnimationData {
  AnimationClip clip;
  std::string clipName;
  float speed = 1;  ///< 0 or below plays backwards
  float transitionDuration = usualTransition;
  WrapMode wrapMode = WrapMode::Default;
  int timesPlayed = 0;  ///< passes since it last became current
};

/// Raised by every AnimControl, inside the operation that causes them; listeners may call it again.
struct AnimEvents : Single<AnimEvents> {
  AnimEvents() = default;

  Signal<const AnimationData&> OnAnimationBegin, OnAnimationEnd, OnAnimationLoop;
};

/// What is saved with an object.
struct AnimSetup {
  std::vector<AnimationData> animations;  ///< a copy of the first one, named "Default", plays at once
  bool debugMode = false;                 ///< shows the state of play over the screen
  bool alwaysPlay = false;                ///< a Once clip is followed by the default entry
  float defaultTransitionDuration = 0.15f;
  WrapMode defaultWrapMode = WrapMode::Loop;
};

/// Requests for a clip that no entry holds are ignored, and answered with 0, false or null.
class AnimControl : public SceneComponent {
 public:
  /// Names an entry: by its name, as itself, or by the very clip that it holds (not the one it was copied from).
  struct Which {
    Which(const char* name) : key(name) {}
    Which(const std::string& name) : key(name) {}
    Which(const AnimationClip& clip) : key(&clip) {}
    Which(const AnimationData& entry) : key(&entry.clip) {}

    std::variant<std::string_view, const AnimationClip*> key;
  };

  /// Gives the object an Animator if it has none.
  explicit AnimControl(SceneObject& object, const AnimSetup& setup = {});
  ~AnimControl() override;

  void AddClip(AnimationClip clip, std::string newName, float speed = 1, std::optional<WrapMode> wrapMode = {});
  void RemoveClip(Which which);
  void SetDefaultClip(AnimationClip clip, std::string name, float speed, WrapMode wrapMode);
  AnimationData* GetAnimationData(Which which) const { return Find(which).get(); }

  /// At once and from its start; only an entry given as itself fades in as usual. Without `mirror` that stays as it is.
  void Play(Which which, std::optional<bool> mirror = {}) { CrossFade(which, 0, 0, mirror); }
  void Play(const AnimationData& entry, std::optional<bool> mirror = {}) {
    CrossFade(entry, usualTransition, 0, mirror);
  }
  void Play(Which which, float blendingTime, float normalizedTime, bool mirror) {
    CrossFade(which, blendingTime, normalizedTime, mirror);
  }
  void CrossFade(Which which, float blendingTime, float normalizedTime = 0, std::optional<bool> mirror = {});

  /// Fades to the default entry.
  void Stop();

  /// A blending time of 0 is the default one.
  void SetMirror(bool mirror, float blendingTime = 0);
  bool GetMirror() const { return mirror_; }

  void Pause() { animator_.speed = 0; }

  /// Resumes.
  void Play();

  /// For the current play only, whose direction stays that of its entry.
  void SetSpeed(float speed);

  /// For the entry; another sign turns it round where it stands.
  void SetSpeed(Which which, float speed);
  void RestoreSpeed();
  void Rewind();

  /// A magnitude; 0 while paused.
  float GetSpeed() const { return animator_.speed; }
  float GetSpeed(Which which) const;

  void SetWrapMode(WrapMode wrapMode) { defaultWrapMode_ = wrapMode; }
  void SetWrapMode(Which which, WrapMode wrapMode);

  /// The share of the pass that is done, in the direction of play.
  float GetCurrentClipPosition() const { return animator_.Position(); }
  void SetCurrentClipPosition(float normalizedTime) { animator_.SetPosition(normalizedTime); }
  void SetCurrentClipPosition(float normalizedTime, bool pause) {
    SetCurrentClipPosition(normalizedTime);
    if (pause) Pause();
  }

  AnimationData* GetCurrentAnimationData() const { return current_.get(); }
  std::string GetCurrentClipName() const { return current_ ? current_->clipName : ""; }
  int GetCurrentClipPlayCount() const { return current_ ? current_->timesPlayed : 0; }
  bool IsPlaying(Which which) const;

  /// Ends passes: counts them, raises their events and wraps.
  void FixedUpdate() override;

 private:
  using Entry = std::shared_ptr<AnimationData>;

  Entry Find(Which which) const;
  void Begin(Entry entry, float blendingTime, float normalizedTime, bool mirror);
  void DrawOverlay(const Canvas& canvas) const;

  Animator& animator_;
  std::vector<Entry> animations_;
  Entry default_, current_;
  bool alwaysPlay_;
  float defaultTransitionDuration_;
  WrapMode defaultWrapMode_;
  bool mirror_ = false, backward_ = false;
  int plays_ = 0;  // tells whether a listener has begun another
  Subscription overlay_, overlayRefresh_;
};

}  // namespace vextor
