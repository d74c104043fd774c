// Switches a scene object on for a moment whenever the UI is about to be photographed.
#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/time/Lifetime.h"
#include "framework/event/EventSystem.h"

namespace vextor {

class ShowUIRTTCamera : public SceneComponent {
 public:
  struct Setup {
    std::string cameraRTT;  ///< the path of the switched object, below this one
  };

  ShowUIRTTCamera(SceneObject& object, const Setup& setup) : ShowUIRTTCamera(object, object.Find(setup.cameraRTT)) {}
  ShowUIRTTCamera(SceneObject& object, SceneObject* cameraRTT)
      : SceneComponent(object),
        camera_(cameraRTT ? cameraRTT->weak_from_this() : std::weak_ptr<SceneObject>()),
        listening_(RegisterEvent(MessageDefine::ShowUIRTTCamera, {this, &ShowUIRTTCamera::OnShowUIRTTCamera})) {}

 private:
  void OnShowUIRTTCamera() {
    constexpr double seconds = 0.3;
    if (!object.ActiveInScene()) return;
    Switch(true);
    switchingOff_.End();
    switchingOff_.After(seconds, [this] { Switch(false); });
  }

  void Switch(bool on) const {
    if (const auto camera = camera_.lock()) camera->active = on;
  }

  std::weak_ptr<SceneObject> camera_;
  Subscription listening_;
  Lifetime switchingOff_;
};

}  // namespace vextor
