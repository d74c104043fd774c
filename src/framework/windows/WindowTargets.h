// How the tutorials find what to point at: by a window's name and a path in it, such as "MainView/list/2".
#pragma once

#include <span>

#include "engine/ui/Node.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

/// Whether that is the current page, with or without popups over it.
bool OnPage(WindowPage page);

enum class GuideKind { Hard, Soft };

/// The node at a path from a window's pane, scrolled into view. A row that its list does not have is left out of the
/// path; any other missing step answers an empty node.
Node GetChildGObj(const Node& pane, std::string_view path);
Node GetChildGObj(std::string_view windowName, std::string_view path);

/// Where in the root the finger points: at the target's "guidePoint" or "softGuidePoint", or else at its corner.
Vec2 GetChildPos(const Node& target, GuideKind kind);

/// Seconds until the window's transitions have ended. While there are any, `hideList` is hidden.
float CheckTranPlayingWaitTime(std::string_view windowName, std::span<const Node> hideList = {});

}  // namespace vextor
