// The steps in a guild that cannot be taken back. Each asks first, and sends its request only with the box ticked.
#pragma once

#include "engine/Signal.h"
#include "game/guild/GuildRecords.h"

namespace vextor {

void AskToLeaveGuild();
void AskToBecomePresident();
void AskToGivePresidency(const guildmemberInfo& heir, Action give);

}  // namespace vextor
