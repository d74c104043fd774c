#include "framework/animation/AnimControl.h"

#include "engine/LogSystem.h"
#include "engine/device/Display.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/TextLayout.h"

namespace vextor {
namespace {

Rect OverlayFrame() {
  constexpr Vec2 size{400, 175};
  return {Display::Instance().Size().x - size.x, 0, size.x, size.y};
}

std::string_view NameOf(WrapMode mode) {
  switch (mode) {
    case WrapMode::Once: return "Once";
    case WrapMode::Loop: return "Loop";
    case WrapMode::PingPong: return "PingPong";
    case WrapMode::ClampForever: return "ClampForever";
    default: return "Default";
  }
}

std::shared_ptr<AnimationData> MakeEntry(AnimationData data) {
  data.clip.wrapMode = data.wrapMode;
  return std::make_shared<AnimationData>(std::move(data));
}

}  // namespace

AnimControl::AnimControl(SceneObject& object, const AnimSetup& setup)
    : SceneComponent(object),
      animator_(object.Get<Animator>() ? *object.Get<Animator>() : object.Add<Animator>()),
      alwaysPlay_(setup.alwaysPlay),
      defaultTransitionDuration_(setup.defaultTransitionDuration),
      defaultWrapMode_(setup.defaultWrapMode) {
  for (const AnimationData& data : setup.animations) animations_.push_back(MakeEntry(data));
  if (!animations_.empty()) {
    const AnimationData& first = *animations_.front();
    SetDefaultClip(first.clip, "Default", first.speed, first.wrapMode);
  }
  if (setup.debugMode) {
    Display& display = Display::Instance();
    overlay_ = display.OnPaint(DisplayLayer::Overlay, [this](const Canvas& canvas) { DrawOverlay(canvas); });
    overlayRefresh_ = display.preparing.Connect([&display] { display.Invalidate(OverlayFrame()); });
  }
}

AnimControl::~AnimControl() {
  if (overlay_) Display::Instance().Invalidate(OverlayFrame());
}

void AnimControl::AddClip(AnimationClip clip, std::string newName, float speed, std::optional<WrapMode> wrapMode) {
  if (Find(newName)) LogSystem::Warn("An animation with the name '{0}' already exists.", newName);
  animations_.push_back(
      MakeEntry({std::move(clip), std::move(newName), speed, usualTransition, wrapMode.value_or(defaultWrapMode_)}));
  if (!current_) current_ = animations_.front();
}

void AnimControl::RemoveClip(Which which) { std::erase(animations_, Find(which)); }

void AnimControl::SetDefaultClip(AnimationClip clip, std::string name, float speed, WrapMode wrapMode) {
  if (!default_) default_ = MakeEntry({});
  default_->clip = {std::move(clip.animation), wrapMode};
  default_->clipName = std::move(name);
  default_->speed = speed;
  default_->wrapMode = wrapMode;
  if (!current_) Begin(current_ = default_, defaultTransitionDuration_, 0, mirror_);
}

AnimControl::Entry AnimControl::Find(Which which) const {
  const auto matches = [&](const Entry& entry) {
    const auto* name = std::get_if<std::string_view>(&which.key);
    return name ? entry->clipName == *name : &entry->clip == std::get<const AnimationClip*>(which.key);
  };
  if (const auto found = std::ranges::find_if(animations_, matches); found != animations_.end()) return *found;
  return default_ && matches(default_) ? default_ : nullptr;
}

void AnimControl::CrossFade(Which which, float blendingTime, float normalizedTime, std::optional<bool> mirror) {
  Begin(Find(which), blendingTime, normalizedTime, mirror.value_or(mirror_));
}

void AnimControl::Stop() { Begin(default_, defaultTransitionDuration_, 0, mirror_); }

void AnimControl::SetMirror(bool mirror, float blendingTime) {
  if (mirror == mirror_ || !current_) return;
  CrossFade(*current_, blendingTime == 0 ? defaultTransitionDuration_ : blendingTime, GetCurrentClipPosition(), mirror);
}

void AnimControl::Begin(Entry entry, float blendingTime, float normalizedTime, bool mirror) {
  if (!entry || !current_) return;
  const float outgoingLength = animator_.Length(current_->clip);
  current_->timesPlayed = 0;
  current_ = entry;
  mirror_ = mirror;
  backward_ = entry->speed <= 0;
  ++plays_;

  if (blendingTime == usualTransition) blendingTime = entry->transitionDuration;
  if (blendingTime == usualTransition) blendingTime = defaultTransitionDuration_;
  animator_.speed = std::abs(entry->speed);
  animator_.CrossFade({{entry, &entry->clip}, mirror_, backward_}, blendingTime / outgoingLength * animator_.speed,
                      normalizedTime);
  AnimEvents::Instance().OnAnimationBegin.Emit(*entry);
}

void AnimControl::Play() {
  if (current_) animator_.speed = std::abs(current_->speed);
}

void AnimControl::SetSpeed(float speed) {
  if (current_ && (backward_ ? speed > 0 : speed < 0)) {
    const float done = std::min(GetCurrentClipPosition(), 1.f);
    const bool turnsRound = backward_ != (current_->speed <= 0);
    CrossFade(*current_, 0, turnsRound ? 1 - done : done);
  }
  animator_.speed = std::abs(speed);
}

void AnimControl::SetSpeed(Which which, float speed) {
  const Entry entry = Find(which);
  if (!entry) return;
  entry->speed = speed;
  if (entry == current_ && IsPlaying(*entry)) SetSpeed(speed);
}

void AnimControl::RestoreSpeed() {
  if (current_) SetSpeed(current_->speed);
}

void AnimControl::Rewind() {
  if (current_) SetSpeed(current_->speed = -current_->speed);
}

float AnimControl::GetSpeed(Which which) const {
  const Entry entry = Find(which);
  return entry ? entry->speed : 0;
}

void AnimControl::SetWrapMode(Which which, WrapMode wrapMode) {
  if (const Entry entry = Find(which)) entry->wrapMode = entry->clip.wrapMode = wrapMode;
}

bool AnimControl::IsPlaying(Which which) const {
  const Entry entry = Find(which);
  if (!entry) return false;
  if (entry == current_) return entry->wrapMode != WrapMode::Once || entry->timesPlayed == 0;
  return std::ranges::count(animator_.Clips(), &entry->clip, &Animator::WeightedClip::clip) > 0;
}

void AnimControl::FixedUpdate() {
  if (!current_ || GetCurrentClipPosition() < 1 || animator_.Clips().back().weight < 1) return;
  const Entry entry = current_;
  const int play = plays_;
  WrapMode& mode = entry->clip.wrapMode;
  const bool repeats = mode == WrapMode::Loop || mode == WrapMode::PingPong;
  if (repeats) {
    AnimEvents::Instance().OnAnimationLoop.Emit(*entry);
  } else if (entry->timesPlayed == 0) {
    AnimEvents::Instance().OnAnimationEnd.Emit(*entry);
  }
  if (plays_ != play) return;  // what a listener has begun is not at its end
  entry->timesPlayed = repeats ? entry->timesPlayed + 1 : 1;

  if (mode == WrapMode::Default) mode = defaultWrapMode_;
  if (mode == WrapMode::Loop) SetCurrentClipPosition(0);
  if (mode == WrapMode::Once || mode == WrapMode::ClampForever) SetCurrentClipPosition(1);
  if (mode == WrapMode::Once && alwaysPlay_) Begin(default_, usualTransition, 0, mirror_);
  if (mode == WrapMode::PingPong) Rewind();
}

void AnimControl::DrawOverlay(const Canvas& canvas) const {
  std::string text = Format("Current Clip Name: {0}\n", GetCurrentClipName());
  for (const auto [clip, weight] : animator_.Clips()) {
    text += Format("Wrap Mode: {0}\nNormalized Time: {1}\nBlend Weight: {2}\n", NameOf(clip->wrapMode),
                   GetCurrentClipPosition(), weight);
  }
  text += Format("Current Speed: {0}\nTimes Played: {1}", GetSpeed(), GetCurrentClipPlayCount());

  const Rect frame = OverlayFrame();
  canvas.Box(frame, {.fill = Color::Rgb(0x000000, 0.6f), .radius = 4});
  Canvas inside = Canvas(canvas).Clip(frame).Translate(frame.Position());
  TextLayout("Animation Data", {.size = 14, .align = Align::Center}, frame.Size()).Draw(inside);
  TextLayout(text, {.size = 13, .tags = false}).Draw(inside.Translate({10, 20}));
}

}  // namespace vextor
