#include "engine/scene/Animator.h"

#include "engine/scene/Figure.h"
#include "engine/time/Loop.h"

namespace vextor {

void Animator::Play(AnimatorState state, float position) { CrossFade(std::move(state), 0, position); }

void Animator::CrossFade(AnimatorState state, float fraction, float position) {
  fadeSeconds_ = current_ ? fraction * Length(*current_->state.clip) : 0;
  leaving_ = fadeSeconds_ > 0 ? current_ : std::nullopt;
  weight_ = leaving_ ? 0 : 1;
  current_ = {std::move(state), position};
  Pose();
}

std::vector<Animator::WeightedClip> Animator::Clips() const {
  std::vector<WeightedClip> clips;
  if (leaving_) clips.push_back({leaving_->state.clip.get(), 1 - weight_});
  if (current_) clips.push_back({current_->state.clip.get(), weight_});
  return clips;
}

float Animator::Length(const AnimationClip& clip) const {
  const Figure* figure = object.Shown<Figure>();
  return figure ? figure->Length(clip.animation) : Figure::standInSeconds;
}

void Animator::SetPosition(float position) {
  if (current_) Play(current_->state, position);
}

void Animator::Update() {
  const float seconds = Time::Delta() * speed;
  if (!current_ || seconds <= 0) return;
  current_->position += seconds / Length(*current_->state.clip);
  if (leaving_) {
    leaving_->position += seconds / Length(*leaving_->state.clip);
    weight_ = std::min(weight_ + seconds / fadeSeconds_, 1.f);
    if (weight_ == 1) leaving_.reset();
  }
  Pose();
}

void Animator::Pose() const {
  Figure* figure = object.Shown<Figure>();
  if (!figure) return;
  const auto moment = [&](const Playing& playing, float weight) {
    const float share = std::clamp(playing.position, 0.f, 1.f);
    const AnimationClip& clip = *playing.state.clip;
    return Figure::Moment{clip.animation, (playing.state.backward ? 1 - share : share) * Length(clip), weight};
  };
  std::vector<Figure::Moment> mix;
  if (leaving_) mix.push_back(moment(*leaving_, 1 - weight_));
  mix.push_back(moment(*current_, weight_));
  figure->Pose(std::move(mix));
  figure->SetMirrored((weight_ < 0.5f ? leaving_ : current_)->state.mirrored);  // a flat figure turns round at a stroke
}

}  // namespace vextor
