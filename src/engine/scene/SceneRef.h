// Handles to objects and components that may leave the scene before their holder does.
#pragma once

#include "engine/scene/SceneObject.h"

namespace vextor {

/// To a SceneObject or a component. It is empty from the moment that the object is destroyed.
template <class T>
class SceneRef {
 public:
  SceneRef() = default;
  SceneRef(T& target) : target_(&target), object_(ObjectOf(target).weak_from_this()) {}
  SceneRef(T* target) {
    if (target) *this = SceneRef(*target);
  }

  T* Get() const {
    const auto object = object_.lock();
    return object && object->Parent() ? target_ : nullptr;
  }
  explicit operator bool() const { return Get() != nullptr; }
  T* operator->() const { return Get(); }
  T& operator*() const { return *Get(); }

  /// Destroys the object, if it is still there.
  void Destroy() const {
    if (const auto object = object_.lock()) object->Destroy();
  }

 private:
  static SceneObject& ObjectOf(SceneObject& object) { return object; }
  static SceneObject& ObjectOf(SceneComponent& component) { return component.object; }

  T* target_ = nullptr;
  std::weak_ptr<SceneObject> object_;
};

using ObjectRef = SceneRef<SceneObject>;

}  // namespace vextor
