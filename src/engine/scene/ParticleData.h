// What an effect's file says, checked and shared by all effects that show it.
#pragma once

#include "engine/scene/Curve.h"
#include "engine/scene/Cutout.h"

namespace vextor {

/// Each particle draws its own number from it.
struct Spread {
  float from = 0, to = 0;
};

/// Times are seconds, angles degrees clockwise from upwards.
struct Emitter {
  CutoutPlan shape;
  int count = 1;
  float life = 1;
  float delay = 0;
  bool loop = false;  ///< an even stream without end, in place of one burst
  bool additive = false;
  Rect area;  ///< in which particles are born
  Spread direction{0, 360};
  Spread speed;
  Vec2 gravity;
  float drag = 0;  ///< how fast the speed dies away; it carries a particle no further than speed / drag
  Spread size{1, 1};
  Spread turn;
  bool aligned = false;  ///< its top points in its direction
  Spread spin;           ///< per second
  Curve<float> scale;    ///< over a life from 0 to 1, like `tint`
  Curve<Color> tint;
};

struct ParticleData {
  struct Layer {
    Emitter emitter;
    Cutout shape;
  };

  static Result<ParticleData> Decode(std::string_view json);
  static Result<ParticleData> From(const std::vector<Emitter>& emitters);

  std::vector<Layer> layers;  ///< from back to front
};

}  // namespace vextor
