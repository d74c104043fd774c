// What players may write, and how it is shown. The Korean edition has no forbidden words.
#pragma once

#include <optional>
#include <string>

namespace vextor {

bool HasForbiddenWord(std::string_view text);

/// For chat and bullet comments; other texts with such a word are refused.
std::string MaskForbiddenWords(std::string_view text);

/// The key of the text that tells what is wrong with it; empty for a good one.
std::string_view GuildNameFault(std::string_view name, const std::optional<std::string>& present = {});
/// In UTF-16 units, of the declaration too.
int MaxGuildAnnouncement();

}  // namespace vextor
