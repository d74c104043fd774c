// A value that changes over time, given by keys.
#pragma once

#include <vector>

#include "engine/time/Tween.h"

namespace vextor {

template <class T>
struct CurveKey {
  float time = 0;
  T value{};
  Ease ease = Ease::InOutSine;  ///< of the way to this key from the one before
};

/// In the order of their times.
template <class T>
using Curve = std::vector<CurveKey<T>>;

/// Stands still before the first key and after the last; is `otherwise` without keys.
template <class T>
T ValueAt(const Curve<T>& curve, float time, T otherwise) {
  if (curve.empty()) return otherwise;
  const auto next = std::ranges::find_if(curve, [&](const CurveKey<T>& key) { return key.time > time; });
  if (next == curve.begin()) return next->value;
  const CurveKey<T>& last = next[-1];
  if (next == curve.end()) return last.value;
  return Lerp(last.value, next->value, Eased(next->ease, (time - last.time) / (next->time - last.time)));
}

}  // namespace vextor
