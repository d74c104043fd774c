// A tree of scene objects as a file describes it.
#pragma once

#include <boost/json/value.hpp>

#include "engine/scene/ParticleData.h"

namespace vextor {

class Drawable;

struct ObjectTemplate {
  struct Component {
    std::string kind;  ///< one of the ComponentKinds
    boost::json::value fields;
  };

  static Result<ObjectTemplate> Decode(std::string_view json);

  /// A new one of what the object itself shows; null if that is nothing.
  std::shared_ptr<Drawable> MakeDrawable() const;

  std::string name;
  Vec3 position;
  Vec2 scale{1, 1};
  float rotation = 0;
  bool active = true;
  int order = 0;

  // At most one of the four.
  std::optional<CutoutPlan> sprite;
  std::string figure, effect;     ///< asset paths
  std::vector<Emitter> emitters;  ///< an effect that needs no file of its own

  std::string animation;  ///< that the figure loops
  std::string behaviour;  ///< the asset with the settings of a script that drives the object
  std::vector<Component> components;
  std::vector<ObjectTemplate> children;
};

}  // namespace vextor
