// For transitions whose names come from a table. Node.h plays them.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// Whether the node's layout has it. Invents nothing.
bool HasTransition(const Node& node, std::string_view transition);

}  // namespace vextor
