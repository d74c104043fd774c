// What stands between the player's words and the chat.
#pragma once

#include <cstdint>
#include <string>

namespace vextor {

int64_t HornCount();

/// Without what is broken, and what takes two UTF-16 units: the server does not take either.
std::string SendableLetters(std::string_view text);

enum class ChatOutcome {
  Sent,
  Refused,  ///< the player has been told why, if they can help it
  NoHorn,
};

/// `channel` is a ChatType. A private line goes to the partner chosen in the mirror.
ChatOutcome SendChatLine(int channel, const std::string& text);

}  // namespace vextor
