// The effects of skills, shown by a window in place of the field.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// Shows a skill's effect template in a holder, with its sounds, in place of the last. Without a template: none.
void ShowSkillEffect(const Node& holder, std::string_view name);

}  // namespace vextor
