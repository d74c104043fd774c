// The mailbox, and the one gift code.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// One of the mail table's, with what belongs to it.
void SendLetter(Player& player, int mailId);

}  // namespace vextor::practice
