// What a guild may be called, and how much it may say of itself. Lengths are in UTF-16 units.
#pragma once

#include <optional>
#include <string>

namespace vextor {

/// The key of the text that tells what is wrong with it; empty for a good one.
std::string_view GuildNameFault(std::string_view name, const std::optional<std::string>& present = {});

/// Of the declaration too.
int MaxGuildAnnouncement();

}  // namespace vextor
