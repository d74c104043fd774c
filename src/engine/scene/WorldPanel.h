// Pins a node of the UI to an object of the scene: a fighter's bar.
#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/ui/Node.h"

namespace vextor {

/// The panel lies above the whole scene and is never mirrored. One of its units is one of the object's.
class WorldPanel : public SceneComponent {
 public:
  /// `layer` is a node as large as the screen.
  WorldPanel(SceneObject& object, const Node& layer);
  ~WorldPanel() override { panel.Dispose(); }

  /// Its origin is at the object; put the content into it.
  const Node panel;

 private:
  void Follow() const;

  Subscription late_;  // made after the camera's, so it sees where that has gone
};

}  // namespace vextor
