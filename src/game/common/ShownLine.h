// Names and lines that come from other players.
#pragma once

#include <string>
#include <string_view>

namespace vextor {

/// What another player wrote, for Node::Text: letter for letter, in one line, and cut far beyond any honest length.
std::string ShownLine(std::string_view text);

}  // namespace vextor
