#include "engine/scene/WorldPanel.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Stage.h"

namespace vextor {

WorldPanel::WorldPanel(SceneObject& object, const Node& layer)
    : SceneComponent(object),
      panel(layer.Put(Node::Create())),
      late_(Loop::Instance().On(FrameStep::Late, [this] { Follow(); })) {
  Follow();
}

void WorldPanel::Follow() const {
  const Camera& camera = Scene::MainCamera();
  const auto view = camera.View(object.WorldPosition().z, Stage::Size());
  panel.Show(view && object.ActiveInScene() && !camera.movieBlur);
  if (!view) return;
  const Transform place = *view * object.ToWorld();
  panel.Position(place.origin).Scale(place.Scale());
}

}  // namespace vextor
