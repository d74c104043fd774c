// What stands between the player's words and the chat.
#pragma once

#include <cstdint>
#include <string>

#include "game/common/Refusal.h"

namespace vextor {

int64_t HornCount();

/// Without what is broken, and what takes two UTF-16 units: the server does not take either.
std::string SendableLetters(std::string_view text);

// `channel` is a ChatType. A private line goes to the partner chosen in the mirror.

/// The line itself has a fault, or nobody who would read it.
Refusal WhyNotSay(int channel, const std::string& text);
/// Sends a line without such a fault, unless the player may not speak now.
Refusal SendChatLine(int channel, const std::string& text);

}  // namespace vextor
