// Lists: rows from a pool, lined up along a flow. Of a virtual list only the rows in view exist.
#pragma once

#include "engine/Geometry.h"

namespace vextor {

struct Element;

/// Gives it the parts of a list, unless it has them.
void MakeList(Element& element);
bool IsRow(const Element& element);
/// Null for a row that does not exist, or not now.
Element* RowAt(const Element& list, int index);

/// Places the shown children of an element that has a flow.
void LineUp(Element& element);

/// Makes, draws and places the virtual rows that are in view, and returns the others to the pool.
void FillView(Element& list);
/// The room that all virtual rows would take.
Vec2 VirtualContent(const Element& list);

/// Makes a row that has been tapped its list's selection.
void SelectRow(Element& row);

}  // namespace vextor
