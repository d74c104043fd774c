// The mailbox, and the one gift code.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// One of the mail table's, with what belongs to it. It may have been written some days ago.
void SendLetter(Player& player, int mailId, int daysAgo = 0);

}  // namespace vextor::practice
