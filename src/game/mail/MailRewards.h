// What a kind of letter will bring, for those who promise it: tiers and rank lists.
#pragma once

#include <vector>

#include "framework/tables/BoxShowItem.h"

namespace vextor {

/// The preview of the template's box. A missing row is logged, and gives nothing.
std::vector<BoxShowItem> RewardsOfMail(int mailId);

}  // namespace vextor
