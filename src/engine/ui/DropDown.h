// The list that a drop-down opens over everything else.
#pragma once

namespace vextor {

struct Element;

void OpenDropDown(Element& dropDown);

/// Tells whether one was open.
bool CloseDropDown();

}  // namespace vextor
