// A thing in the scene: a place in a tree, something to show, and components that give it behaviour.
#pragma once

#include <string>

#include "engine/draw/Drawable.h"
#include "engine/draw/Transform.h"

namespace vextor {

class SceneObject;
struct ObjectTemplate;

/// Its steps run while its object and all above that are active.
class SceneComponent {
 public:
  explicit SceneComponent(SceneObject& object) : object(object) {}
  SceneComponent(const SceneComponent&) = delete;
  virtual ~SceneComponent() = default;

  virtual void FixedUpdate() {}
  virtual void Update() {}
  virtual void LateUpdate() {}

  /// The object begins its show anew.
  virtual void Restart() {}

  /// The object goes off, or is about to leave the scene. It is still whole and in its place.
  virtual void End() {}

  SceneObject& object;
};

/// In the scene y grows upwards and z away from the camera. An object belongs to its parent; who may outlive it keeps
/// weak_from_this().
class SceneObject : public std::enable_shared_from_this<SceneObject> {
 public:
  SceneObject(const SceneObject&) = delete;
  ~SceneObject();

  SceneObject& AddChild(std::string_view childName);

  /// A child made from the template asset at `path`; a missing one gives an empty object.
  SceneObject& Spawn(std::string_view path);

  /// Ends its components and those below it, leaves the scene at once, and is freed at the end of the frame. So its own
  /// components may call this.
  void Destroy();

  SceneObject* Parent() const { return parent_; }
  const std::vector<std::shared_ptr<SceneObject>>& Children() const { return children_; }

  /// "body/hand"; null when there is none.
  SceneObject* Find(std::string_view path);

  bool ActiveInScene() const;

  /// Sets `active`. An object that was off restarts, and the components of one that was on end.
  void SetActive(bool on);

  /// Its effect and its components begin anew, and so do those of its active children.
  void Restart();

  /// Calls `visit` with it and with all below it.
  void ForEach(const std::function<void(SceneObject&)>& visit);

  /// The T of this object, or else of the nearest above it that has one.
  template <class T>
  T* GetInParents() const {
    T* own = Get<T>();
    return own || !parent_ ? own : parent_->GetInParents<T>();
  }

  /// From its own plane to that of the world.
  Transform ToWorld() const;
  Vec3 WorldPosition() const;
  void SetWorldPosition(Vec3 world);

  /// One unit of the drawable is one unit of this object.
  void Show(std::shared_ptr<Drawable> drawable);
  template <class T = Drawable>
  T* Shown() const {
    return dynamic_cast<T*>(shown_.get());
  }

  /// Makes a T(*this, args...), which lives as long as the object.
  template <class T, class... Args>
  T& Add(Args&&... args) {
    return static_cast<T&>(*components_.emplace_back(std::make_unique<T>(*this, std::forward<Args>(args)...)));
  }

  const std::vector<std::unique_ptr<SceneComponent>>& Components() const { return components_; }

  /// The first component that is a T, or null.
  template <class T>
  T* Get() const {
    for (const auto& component : components_) {
      if (T* found = dynamic_cast<T*>(component.get())) return found;
    }
    return nullptr;
  }

  std::string name;
  Vec3 position;  ///< within its parent, like scale and rotation
  Vec2 scale{1, 1};
  float rotation = 0;  ///< degrees, counter-clockwise
  bool active = true;
  int order = 0;  ///< higher ones are drawn later; among equals the nearer ones, then the later ones in the tree

 private:
  friend class Scene;

  SceneObject() = default;
  SceneObject& Build(const ObjectTemplate& plan);
  std::shared_ptr<SceneObject> Detach();
  void EndComponents();

  SceneObject* parent_ = nullptr;
  std::shared_ptr<Drawable> shown_;
  Subscription shownChanges_;
  bool looksDifferent_ = false;  // since the scene last looked
  std::vector<std::shared_ptr<SceneObject>> children_;
  std::vector<std::unique_ptr<SceneComponent>> components_;
};

}  // namespace vextor
