// Names and lines that come from other players.
#pragma once

#include <string>
#include <string_view>

namespace vextor {

/// What another player wrote, for Node::Text: letter for letter, in one line, and cut far beyond any honest length.
std::string ShownLine(std::string_view text);

/// As much of it as ShownLine needs: nobody else's words are kept longer than they are ever shown.
std::string KeptLine(std::string_view text);

}  // namespace vextor
