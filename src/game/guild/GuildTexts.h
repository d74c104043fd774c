// What a guild may be called, and how much it may say of itself. Lengths are in UTF-16 units.
#pragma once

#include <optional>
#include <string>

#include "game/common/Refusal.h"

namespace vextor {

/// `present` is the name that is to be changed.
Refusal WhyNotGuildName(std::string_view name, const std::optional<std::string>& present = {});

/// Of the declaration too.
int MaxGuildAnnouncement();

}  // namespace vextor
