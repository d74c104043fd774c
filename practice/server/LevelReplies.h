// What other subjects of the practice server need of story levels.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// Who gives up has lost, and asks for no result.
void GiveUpLevel(Player& player);

}  // namespace vextor::practice
