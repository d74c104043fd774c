#include "game/battle/field/CameraZ.h"

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/device/Display.h"
#include "engine/files/Assets.h"
#include "engine/scene/Scene.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

CameraSettings ReadCameraSettings() {
  constexpr std::string_view path = "GameComponent/BattleCamera.json";
  const auto settings = FromJson<CameraSettings>(Assets::Read(path).value_or("{}"), UnknownMembers::Report);
  if (!settings) LogSystem::Error("{0}: {1}", path, settings.error().reason);
  return settings ? *settings : CameraSettings{};
}

/// The nearest middle at which a view of that length lies within a stretch; the stretch's own if it is too short.
float KeptWithin(float middle, float view, float start, float length) {
  const float leeway = std::max(length - view, 0.f) / 2;
  return std::clamp(middle, start + length / 2 - leeway, start + length / 2 + leeway);
}

}  // namespace

CameraZ::CameraZ()
    : settings_(ReadCameraSettings()),
      focus_(settings_.defaultPos),
      position_(focus_),
      late_(Loop::Instance().On(FrameStep::Late,
                                [this] {
                                  if (Scene::MainCamera().active)
                                    Follow(smoothness > 0 ? 1 - std::exp(-Time::Delta() / smoothness) : 1);
                                })),
      resized_(Display::Instance().resized.Connect([] {
        if (Scene::MainCamera().active) Scene::MainCamera().fieldOfView = UIManager::FixFieldOfView();
      })) {}

void CameraZ::ReturnToRest() {
  CleanCameraTween();
  smoothness = usualSmoothness;
  offset = {};
  Camera& camera = Scene::MainCamera();
  camera.fieldOfView = UIManager::FixFieldOfView();
  camera.focusBlur = {};
  camera.movieBlur = false;
  Reset();
  StopShaking();
}

void CameraZ::Reset() { Focus(settings_.defaultPos); }

void CameraZ::Focus(Vec3 position, ObjectRef follow) {
  focus_ = position;
  followObj_ = std::move(follow);
}

void CameraZ::Snap() { Follow(1); }

void CameraZ::Follow(float share) {
  constexpr float arrived = 0.05f;  // so that the picture comes to rest, and need not be painted again
  if (followObj_) focus_ = {followObj_->WorldPosition().x, followObj_->WorldPosition().y, focus_.z};
  const Vec3 goal = focus_ + Vec3{offset.x, offset.y, 0}, way = goal - position_;
  position_ = std::hypot(way.x, way.y, way.z) < arrived ? goal : position_ + way * share;

  Camera& camera = Scene::MainCamera();
  camera.position = position_ - Vec3{0, 0, settings_.distance};
  if (bounds) {
    const Vec2 screen = Display::Instance().Size(), view = screen * (camera.ViewHeight(0) / screen.y);
    camera.position.x = KeptWithin(position_.x, view.x, bounds->x, bounds->width);
    camera.position.y = KeptWithin(position_.y, view.y, bounds->y, bounds->height);
  }
  const Vec2 shake = ShakeOffset();
  camera.position = camera.position + Vec3{shake.x, shake.y, 0};
}

void CameraZ::ZoomTo(float fieldOfView, float seconds) {
  zooming_.Kill();
  zooming_ = Animate(Scene::MainCamera().fieldOfView, fieldOfView, seconds, [](float degrees) {
               Scene::MainCamera().fieldOfView = degrees;
             }).While(tweens_.Token());
}

void CameraZ::Shake(std::string_view preset) {
  const auto found = settings_.shakes.find(preset);
  if (found == settings_.shakes.end()) return LogSystem::Error("The camera has no shake {0}", preset);
  shake_ = {found->second, Time::Now()};
}

Vec2 CameraZ::ShakeOffset() {
  const float age = shake_ ? Time::Now() - shake_->start : 0;
  if (shake_ && age >= shake_->preset.seconds) shake_.reset();
  if (!shake_) return {};
  const float phase = age * shake_->preset.frequency * 2 * std::numbers::pi_v<float>;
  constexpr float offBeat = 0.77f;  // of the two axes, so that it does not swing along a line
  return shake_->preset.strength * Vec2{std::cos(phase), std::cos(phase * offBeat)} *
         (1 - age / shake_->preset.seconds);
}

void CameraZ::BlurTo(float size, float eyes, float seconds, std::optional<Vec3> center) {
  FocusBlur& blur = Scene::MainCamera().focusBlur;
  const Vec2 screen = Display::Instance().Size();
  if (const auto pixel = center ? Scene::ToScreen(*center) : std::nullopt)
    blur.center = {pixel->x / screen.x, pixel->y / screen.y};
  const bool ends = size == 0 && eyes == 0;
  blur.enabled |= !ends;
  blurring_.Kill();
  blurring_ = Animate(Vec2{blur.size, blur.eyes}, Vec2{size, eyes}, seconds, [&blur](Vec2 now) {
    blur.size = now.x;
    blur.eyes = now.y;
  });
  blurring_.While(tweens_.Token()).Then([&blur, ends] { blur.enabled = !ends; });
}

void CameraZ::SetMovieBlur(bool on) { Scene::MainCamera().movieBlur = on; }

}  // namespace vextor
