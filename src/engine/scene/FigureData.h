// What a figure's file says, checked and shared by all figures that show it.
#pragma once

#include "engine/scene/Curve.h"
#include "engine/scene/Cutout.h"

namespace vextor {

struct FigureData {
  struct Bone {
    std::string name;
    std::string parent;  ///< an earlier bone, or empty
    Vec2 at;
    float turn = 0;  ///< degrees, clockwise
    Vec2 scale{1, 1};
    float alpha = 1;
  };

  struct Part {
    size_t bone;
    std::string skin;  ///< empty: in all skins
    Cutout shape;
  };

  /// `move` and `turn` add to the rest pose, `scale` multiplies it, `alpha` replaces it.
  struct Motion {
    Curve<Vec2> move;
    Curve<float> turn;
    Curve<Vec2> scale;
    Curve<float> alpha;
  };

  struct Animation {
    float length = 1;
    std::map<std::string, Motion> bones;
  };

  static Result<FigureData> Decode(std::string_view json);

  std::optional<size_t> FindBone(std::string_view name) const;

  std::vector<Bone> bones;
  std::vector<std::optional<size_t>> parents;  ///< of each bone
  std::vector<Part> parts;                     ///< from back to front
  std::map<std::string, Animation, std::less<>> animations;
};

}  // namespace vextor
