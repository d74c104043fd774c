// For what a package may leave out.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// The child at the path, or an empty handle where a package has none. Only a wireframe invents it.
inline Node IfAny(const Node& owner, Node::Name path) { return owner.Supplied() ? owner.Find(path) : owner[path]; }

}  // namespace vextor
