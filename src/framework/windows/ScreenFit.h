// Fits a 1280 x 720 design to the screen by the names of its children, for packages that have no anchors: in
// "menu_ToSide" the word after the first "_" is the rule (docs/windows.md).
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// Applies the rules to the children of the component. The manager does so for the `ui` of each window that it opens,
/// and again when the screen changes.
void CheckScreenWidth(const Node& component);

// Older forms of the rules, which scripts still use.

/// Sets the component at the top of the screen, in the middle. "ToSide" goes to the top left or the bottom right
/// corner. Sets the manager's `curFixRate`.
void ChangeUIFix(const Node& component);
/// The login page's own form: "UnStretchUI" takes the width of the safe area, and all that has a rule is centred.
void ChangeLoginUIFix(const Node& page);
/// Moves what is "FullScreen", and no group, to the left edge.
void CheckFullScreen(const Node& component);
/// Gives what is "FullScreen" the screen's size, from the left edge.
void CheckFixFullScreen(const Node& component);
/// Moves the "ToSide" groups to the nearer top corner.
void CheckFixToSideScreen(const Node& component);

/// Whether the screen has a notch or rounded corners that a layout must keep clear of.
bool IsSafeArea();

/// Whether a point of the root is on the screen. The right edge counts, the lower one does not.
bool InScreen(Vec2 position);

/// By how much effects in the UI are scaled: less than 1 on a screen that is taller than the design.
float GetParticleScale();

/// Turns the controller "languageType" to the edition's page ("China_TW"): the component's own, and that of every
/// child "x" beside which there is an "x_LanguageType".
void ChangeLanguageType(const Node& component);

}  // namespace vextor
