// What no package supplies: labelled boxes, each in a cell of its own, so that every window works before it has a look.
#pragma once

#include "engine/draw/Canvas.h"
#include "engine/draw/TextLayout.h"

namespace vextor {

struct Element;

Element& InventChild(Element& parent, std::string_view name);

/// An invented element turns out to be an instance of this item; if a package supplies that, it takes its look.
void AdoptItem(Element& element, std::string_view address);

/// Gives an element that the code has put into a wireframe a cell there, unless the code has placed it.
void JoinWireframe(Element& element);

/// The wireframe moves it no more. A child that was asked for by name keeps its cell, so that the others stay put.
void PlaceByCode(Element& element);

/// Whether it was asked for by name and keeps its cell, whatever the code does with it.
bool HasOwnCell(const Element& element);

/// For an element that is to cover its parent or the screen. An invented one must not, for it would cover the other
/// cells; then the answer is false.
bool LeaveWireframeCell(Element& element);

/// Whether it ignores its scale, and shrinks what it holds into its box.
bool KeepsToItsCell(const Element& holder);

/// Sizes an invented element, and places the children that have cells.
void ArrangeWireframe(Element& element);

void FlowAsWireframe(Element& list);
void StyleAsWireframe(TextStyle& style);

/// Where its text or picture goes.
Rect WireframeBody(const Element& element);

/// The controller whose chip lies at this point of the element.
std::optional<std::string> ChipAt(const Element& element, Vec2 point);

/// All that PaintWireframe touches.
Rect WireframeReach(const Element& element);
void PaintWireframe(const Element& element, const Canvas& canvas);

}  // namespace vextor
