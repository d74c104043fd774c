/*
 * Keeps the tree of objects and their life in it. Parents own their children, who point back with
 * a plain parent_ that is cleared when they are detached or the parent dies. Spawn builds a whole
 * subtree from a template; Destroy ends the components, detaches the object and hands it to the
 * scene, which frees it later. Position, scale and rotation are relative to the parent and are
 * combined up the chain on each call.
 */
#include "engine/scene/SceneObject.h"

#include <utility>

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/scene/ComponentKinds.h"
#include "engine/scene/ParticleEffect.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"

namespace vextor {

SceneObject::~SceneObject() {
  while (!components_.empty()) {  // the later ones may use the earlier ones to the end
    // Moved out and off the list before it dies, so its destructor finds only the components added
    // earlier.
    const auto last = std::move(components_.back());
    components_.pop_back();
  }
  // A child that somebody else still holds outlives this object, and its parent_ would dangle.
  for (const auto& child : children_) child->parent_ = nullptr;
}

SceneObject& SceneObject::AddChild(std::string_view childName) {
  SceneObject& child = *children_.emplace_back(new SceneObject);
  child.name = childName;
  child.parent_ = this;
  return child;
}

SceneObject& SceneObject::Spawn(std::string_view path) {
  const auto plan = SceneAssets::Instance().templates.Load(path);
  return plan ? Build(*plan) : AddChild(path);
}

SceneObject& SceneObject::Build(const ObjectTemplate& plan) {
  SceneObject& child = AddChild(plan.name);
  child.position = plan.position;
  child.scale = plan.scale;
  child.rotation = plan.rotation;
  child.active = plan.active;
  child.order = plan.order;
  if (auto drawable = plan.MakeDrawable()) child.Show(std::move(drawable));
  // Children come before the components, which can thus find them while being attached. A child's
  // behaviour is also announced before its parent's.
  for (const ObjectTemplate& below : plan.children) child.Build(below);
  for (const auto& [kind, fields] : plan.components) {
    const Result<> attached = ComponentKinds::Instance().Attach(child, kind, fields);
    // A component that fails is logged and left out; the rest of the object is still built.
    if (!attached) LogSystem::Error("The object {0}, component {1}: {2}", plan.name, kind, attached.error().reason);
  }
  if (!plan.behaviour.empty()) Scene::Instance().behaviourWanted.Emit(child, plan.behaviour);
  return child;
}

std::shared_ptr<SceneObject> SceneObject::Detach() {
  auto self = shared_from_this();
  // `self` must be taken first, since the parent's list may hold the only other owner. An object
  // without a parent is just returned.
  if (parent_) std::erase(std::exchange(parent_, nullptr)->children_, self);
  return self;
}

void SceneObject::Destroy() {
  // The root and objects already detached have no parent, so a second call does nothing.
  if (!parent_) return;
  EndComponents();
  if (parent_) Scene::Instance().destroyed_.push_back(Detach());  // an end may have done it
}

void SceneObject::EndComponents() {
  // An End may detach this object, add components or change the children. Hence the owner held
  // here, the loop by index and the copied list of children.
  const auto self = shared_from_this();
  for (size_t i = 0; i < components_.size(); ++i) components_[i]->End();
  for (const auto& child : std::vector(children_)) child->EndComponents();
}

SceneObject* SceneObject::Find(std::string_view path) {
  SceneObject* found = this;
  for (const std::string_view step : Split(path, '/')) {
    const auto child = std::ranges::find(found->children_, step, &SceneObject::name);
    if (child == found->children_.end()) return nullptr;
    found = child->get();
  }
  return found;
}

bool SceneObject::ActiveInScene() const {
  // The chain must reach the scene's root: a detached object is not active in the scene, even if
  // its own flag is on.
  return active && (parent_ ? parent_->ActiveInScene() : this == &Scene::Root());
}

void SceneObject::SetActive(bool on) {
  // The new value is in place before any component hears of it. Setting the same value again
  // neither restarts nor ends anything.
  if (std::exchange(active, on) == on) return;
  if (on) {
    Restart();
  } else {
    EndComponents();
  }
}

void SceneObject::Restart() {
  if (auto* effect = Shown<ParticleEffect>()) effect->Restart();
  for (size_t i = 0; i < components_.size(); ++i) components_[i]->Restart();
  for (const auto& child : std::vector(children_)) {
    // Children that are off are left out; SetActive restarts them when they come on.
    if (child->active) child->Restart();
  }
}

void SceneObject::ForEach(const std::function<void(SceneObject&)>& visit) {
  visit(*this);
  for (const auto& child : children_) child->ForEach(visit);
}

Transform SceneObject::ToWorld() const {
  const Transform local = Transform::Of({position.x, position.y}, scale, rotation);
  // A child at x 3 in an unrotated parent at x 10 with scale 2 stands at 10 + 2 * 3 = 16.
  return parent_ ? parent_->ToWorld() * local : local;
}

Vec3 SceneObject::WorldPosition() const {
  const Vec2 flat = ToWorld().origin;
  float depth = 0;
  // Depths simply add up, and no scale touches them: z 3 in a parent at z 4 gives 7.
  for (const SceneObject* object = this; object; object = object->parent_) depth += object->position.z;
  return {flat.x, flat.y, depth};
}

void SceneObject::SetWorldPosition(Vec3 world) {
  const Vec2 flat = (parent_ ? parent_->ToWorld().Inverse() : Transform{})(Vec2{world.x, world.y});
  // Undoes WorldPosition: for world depth 7 below a parent at 4, the own z becomes 3.
  position = {flat.x, flat.y, world.z - (parent_ ? parent_->WorldPosition().z : 0)};
}

void SceneObject::Show(std::shared_ptr<Drawable> drawable) {
  shown_ = std::move(drawable);
  looksDifferent_ = true;
  // Null is allowed and shows nothing, as the scene passes over objects without a drawable.
  shownChanges_ = shown_ ? shown_->changed.Connect([this] { looksDifferent_ = true; }) : Subscription();
}

}  // namespace vextor
