// Effects of the field: how they are made, sorted and ended.
#pragma once

#include <optional>

#include "engine/scene/SceneObject.h"

namespace vextor {

/// The fields of the component "PrefabEffect" in an effect's template.
struct PrefabEffectSetup {
  float autoDestroyTime = 0;       ///< seconds; 0: it lasts
  int layer = 0;                   ///< its drawing order, unless its maker names one
  bool needSeparateLayer = false;  ///< its parts keep their own orders, counted from the effect's
};

class PrefabEffect : public SceneComponent {
 public:
  PrefabEffect(SceneObject& object, PrefabEffectSetup setup);

  /// Puts all its parts at that drawing order, and plays its sounds.
  void InitEffect(int layer);
  int TemplateLayer() const { return setup_.layer; }

  void Update() override;

  float autoDestroyTime;

 private:
  const PrefabEffectSetup setup_;
  int layer_ = 0;
  float age_ = 0;
};

/// A new effect from the template at an AssetPath, initialised at the order `layer` or else at its own; null when there
/// is no template. Without a parent it stands free in the scene.
SceneObject* SpawnEffect(std::string_view path, std::optional<int> layer = {}, SceneObject* parent = nullptr);

}  // namespace vextor
