// How a shape looks.
#pragma once

#include <optional>
#include <string_view>

#include "engine/Geometry.h"

namespace vextor {

inline constexpr Color transparent{0, 0, 0, 0};

/// "#RRGGBB" or "#RRGGBBAA".
std::optional<Color> ParseColor(std::string_view text);

enum class Gradient { Down, Right, Outward };

struct Shadow {
  Color color = transparent;
  Vec2 offset;
  float blur = 0;  ///< how far it fades to either side of the edge

  bool operator==(const Shadow&) const = default;
};

struct Paint {
  Color fill = transparent;
  std::optional<Color> fillTo;  ///< makes the fill a gradient
  Gradient gradient = Gradient::Down;
  float radius = 0;  ///< of a box's corners
  Color border = transparent;
  float borderWidth = 0;  ///< inside the edge of a box or an ellipse, astride that of a polygon
  Shadow shadow;          ///< of a box or an ellipse

  bool operator==(const Paint&) const = default;

  /// All that a shape in `rect` touches, its shadow included.
  Rect Reach(Rect rect) const;
};

}  // namespace vextor
