// The world behind the UI: a tree of objects and the main camera. It runs their components and paints what changes.
#pragma once

#include "engine/Single.h"
#include "engine/draw/Bitmap.h"
#include "engine/scene/Camera.h"
#include "engine/scene/SceneObject.h"

namespace vextor {

class Scene : public Single<Scene> {
 public:
  Scene();
  ~Scene();

  static SceneObject& Root() { return *Instance().root_; }
  static Camera& MainCamera() { return Instance().camera_; }

  /// The pixel of the Display at which a point of the world appears; nothing behind the camera.
  static std::optional<Vec2> ToScreen(Vec3 world);

  /// What the camera sees in that area of the Display, without blur and without the UI.
  static Bitmap Capture(Rect area);

  /// Frees all objects at once and puts the camera back. Not for components to call.
  void Clear();

  /// An object has been made, with its children, from a template that names a behaviour.
  Signal<SceneObject&, std::string_view> behaviourWanted;

 private:
  friend class SceneObject;

  /// A drawable as it appears on the screen.
  struct Placed {
    std::weak_ptr<Drawable> drawable;
    Transform toPixels;
    Rect area;
    int order;
    float depth;
    bool looksDifferent;
  };

  void RunComponents(void (SceneComponent::*step)());
  void Place();
  void Paint(const Canvas& canvas);
  void PaintSharp(const Canvas& canvas) const;
  bool Blurred() const { return focusBlur_.enabled || movieBlur_; }
  std::vector<std::shared_ptr<SceneObject>> ActiveObjects() const;

  Camera camera_;
  std::shared_ptr<SceneObject> root_{new SceneObject};
  std::vector<std::shared_ptr<SceneObject>> destroyed_;
  std::vector<Placed> placed_;  // from back to front
  FocusBlur focusBlur_;         // as last placed, like movieBlur_
  bool movieBlur_ = false;
  Bitmap blurred_;  // the whole screen, once it has been painted with a blur
  std::vector<Subscription> subscriptions_;
};

}  // namespace vextor
