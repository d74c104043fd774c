// Poses the figure that its object shows: it is in one state at a time, and can fade from one state to the next.
#pragma once

#include <optional>

#include "engine/scene/SceneObject.h"

namespace vextor {

/// What happens when a pass of a clip ends; up to whoever drives the animator.
enum class WrapMode { Default = 0, Once = 1, Loop = 2, PingPong = 4, ClampForever = 8 };

struct AnimationClip {
  std::string animation;  ///< of the figure
  WrapMode wrapMode = WrapMode::Default;
};

struct AnimatorState {
  std::shared_ptr<const AnimationClip> clip;
  bool mirrored = false;
  bool backward = false;
};

/// A position counts passes, in either direction: 0 at the start, 1 at the end, beyond which the last frame stays.
class Animator : public SceneComponent {
 public:
  struct WeightedClip {
    const AnimationClip* clip;
    float weight;
  };

  using SceneComponent::SceneComponent;

  void Play(AnimatorState state, float position = 0);

  /// The fade lasts the share `fraction` of the length of the state that is left.
  void CrossFade(AnimatorState state, float fraction, float position = 0);

  /// The one that is being left, if any, then the current one.
  std::vector<WeightedClip> Clips() const;

  /// In seconds.
  float Length(const AnimationClip& clip) const;

  /// Of the current state. Setting it ends a fade.
  float Position() const { return current_ ? current_->position : 0; }
  void SetPosition(float position);

  void Update() override;

  float speed = 1;

 private:
  struct Playing {
    AnimatorState state;
    float position;
  };

  void Pose() const;

  std::optional<Playing> current_, leaving_;
  float weight_ = 1;  // of current_
  float fadeSeconds_ = 0;
};

}  // namespace vextor
