// What the windows need that would be bare, or close at once, if they were only opened by their number.
#pragma once

#include "engine/time/Loop.h"
#include "framework/network/Send.h"
#include "framework/windows/WindowPage.h"
#include "tests/game/hunt/Dice.h"

namespace vextor {

inline constexpr int firstStoryLevel = 10101;

/// Sends the request and lets its reply take effect.
void Ask(const Message auto& request) {
  Send(request);
  Loop::Instance().Advance(3 * Loop::simulatedFrame);
}

/// Asks the server for what the window shows, and gives the record to open it with. Most need neither.
EventArgs PrepareFor(WindowPage page, Dice& dice);
EventArgs PrepareFor(EnforceWindowPage popup, Dice& dice);

}  // namespace vextor
