// What is asked of the server for units of all kinds. Scripts can replace each.
#pragma once

#include <cstdint>
#include <vector>

namespace vextor {

/// Each guid once, where it first stands.
std::vector<int64_t> CheckRepetitionGUID(const std::vector<int64_t>& guids);

/// All heroes, leaders and beasts; and the groups that have ever been owned.
void RequireHeroData();
void RequireCollectData();

}  // namespace vextor
