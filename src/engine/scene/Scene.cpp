/*
 * Runs the components of the active objects and keeps their drawables on the screen. Place turns
 * the tree into a list in pixels, from back to front, compares it with the last one and
 * invalidates what differs; Paint draws from that list, not from the tree. Destroyed objects wait
 * in destroyed_ until the frame's End step.
 */
#include "engine/scene/Scene.h"

#include <utility>

#include "engine/device/Display.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Blur.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

void CollectActive(const SceneObject& parent, std::vector<std::shared_ptr<SceneObject>>& objects) {
  for (const auto& child : parent.Children()) {
    // The new entry is dereferenced before the recursion starts, so the reference is to the object
    // and stays good when the vector grows. An inactive object leaves out all below it.
    if (child->active) CollectActive(*objects.emplace_back(child), objects);
  }
}

}  // namespace

Scene::Scene() {
  Loop& loop = Loop::Instance();
  Display& display = Display::Instance();
  subscriptions_.push_back(loop.On(FrameStep::Fixed, [this] { RunComponents(&SceneComponent::FixedUpdate); }));
  subscriptions_.push_back(loop.On(FrameStep::Update, [this] { RunComponents(&SceneComponent::Update); }));
  subscriptions_.push_back(loop.On(FrameStep::Late, [this] { RunComponents(&SceneComponent::LateUpdate); }));
  // The list is moved out before its objects die. If a destructor destroys another object, that
  // one lands in the fresh list and waits for the next End.
  subscriptions_.push_back(loop.On(FrameStep::End, [this] { std::exchange(destroyed_, {}); }));
  subscriptions_.push_back(display.preparing.Connect([this] { Place(); }));
  subscriptions_.push_back(display.OnPaint(DisplayLayer::Scene, [this](const Canvas& canvas) { Paint(canvas); }));
}

Scene::~Scene() { Clear(); }

std::optional<Vec2> Scene::ToScreen(Vec3 world) {
  const auto view = MainCamera().View(world.z, Display::Instance().Size());
  return view ? std::optional((*view)(Vec2{world.x, world.y})) : std::nullopt;
}

// Detaches the root's children from the last to the first, without calling End on their
// components. The list is then emptied in a loop, because destructors may add to it.
void Scene::Clear() {
  while (!root_->children_.empty()) destroyed_.push_back(root_->children_.back()->Detach());
  while (!destroyed_.empty()) std::exchange(destroyed_, {});
  camera_ = {};
}

std::vector<std::shared_ptr<SceneObject>> Scene::ActiveObjects() const {
  std::vector<std::shared_ptr<SceneObject>> objects;
  if (root_->active) CollectActive(*root_, objects);
  return objects;
}

void Scene::RunComponents(void (SceneComponent::*step)()) {
  // The copied list keeps the objects alive while steps destroy or add some. New objects have to
  // wait for the next step.
  for (const auto& object : ActiveObjects()) {
    // Size and activity are checked anew each round: a step may add components, or switch off or
    // destroy its own object, which ends the loop.
    for (size_t i = 0; i < object->components_.size() && object->ActiveInScene(); ++i)
      (*object->components_[i].*step)();
  }
}

void Scene::Place() {
  Display& display = Display::Instance();
  std::vector<Placed> now;
  for (const auto& object : ActiveObjects()) {
    if (!object->shown_) continue;
    const float depth = object->WorldPosition().z;
    const auto view = camera_.View(depth, display.Size());
    if (!view) continue;
    const Transform toPixels =
        *view * object->ToWorld() * Transform::Of({}, {1, -1});  // a drawable's y grows downwards
    // The flag is cleared only here, so a change to an object that was passed over above is
    // remembered until it is placed.
    now.push_back({object->shown_, toPixels, toPixels(object->shown_->Bounds()), object->order, depth,
                   std::exchange(object->looksDifferent_, false)});
  }
  // Lower orders come first, then the farther ones: at equal order, depth 5 is drawn before depth
  // 2. A stable sort keeps the tree's order among equals.
  std::ranges::stable_sort(now, {}, [](const Placed& placed) { return std::pair(placed.order, -placed.depth); });

  // A blur that is off counts as a default one, so changes to its settings cause no repaint.
  const FocusBlur focusBlur = camera_.active && camera_.focusBlur.enabled ? camera_.focusBlur : FocusBlur{};
  const bool movieBlur = camera_.active && camera_.movieBlur;
  const bool otherBlur = focusBlur != focusBlur_ || movieBlur != movieBlur_;
  focusBlur_ = focusBlur;
  movieBlur_ = movieBlur;
  bool changed = false;
  // The lists are compared slot by slot. An object inserted at the front shifts those behind it,
  // and their old and new areas are repainted as well.
  for (size_t i = 0; i < std::max(now.size(), placed_.size()); ++i) {
    const Placed* const before = i < placed_.size() ? &placed_[i] : nullptr;
    const Placed* const after = i < now.size() ? &now[i] : nullptr;
    if (before && after && !after->looksDifferent && before->toPixels == after->toPixels &&
        before->drawable.lock() == after->drawable.lock()) {
      continue;
    }
    changed = true;
    if (before) display.Invalidate(before->area);
    if (after) display.Invalidate(after->area);
  }
  placed_ = std::move(now);
  // A blur carries a change beyond its own area, so the whole screen is repainted. Dropping
  // blurred_ makes Paint render it again.
  if (otherBlur || (changed && Blurred())) {
    display.Invalidate();
    blurred_ = {};
  }
}

Bitmap Scene::Capture(Rect area) {
  Instance().Place();
  Bitmap picture(area.width, area.height);
  // The shift moves the area's corner to the bitmap's: pixel (100, 50) of an area that starts
  // there lands on (0, 0).
  Instance().PaintSharp(Canvas(picture).Translate(area.Position() * -1.f));
  return picture;
}

void Scene::Paint(const Canvas& canvas) {
  if (!Blurred()) return PaintSharp(canvas);
  const Vec2 screen = Display::Instance().Size();
  // Differs after Place has dropped the bitmap or the display has changed its size; otherwise the
  // finished picture is reused.
  if (blurred_.Size() != screen) {
    blurred_ = Bitmap(screen.x, screen.y);
    PaintSharp(Canvas(blurred_));
    if (focusBlur_.enabled) Streak(blurred_, focusBlur_);
    if (movieBlur_) Soften(blurred_);
  }
  canvas.Draw(blurred_, {0, 0, screen.x, screen.y});
}

void Scene::PaintSharp(const Canvas& pixels) const {
  const float density = Display::Instance().Size().y / Camera::designHeight;
  const Canvas canvas = Canvas(pixels).Density(density).Scale({1 / density, 1 / density});
  for (const Placed& placed : placed_) {
    // A drawable may have been freed since Place listed it; then it is passed over.
    const auto drawable = placed.drawable.lock();
    if (drawable && canvas.Shows(placed.area)) drawable->Draw(Canvas(canvas).Apply(placed.toPixels));
  }
}

}  // namespace vextor
