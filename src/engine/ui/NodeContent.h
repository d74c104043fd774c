// What a node shows by itself: a text, a picture, a bar, or what it holds.
#pragma once

namespace vextor {

struct Element;

/// Brings a bar's or slider's children "bar", "grip" and "title" in line with its value.
void ArrangeGauge(Element& gauge);

/// Sets a slider to the point of a finger, `x` in its own coordinates.
void Slide(Element& slider, float x);

}  // namespace vextor
