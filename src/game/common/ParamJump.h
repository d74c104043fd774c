// Jumps: texts such as "Shop,Base Shop,Tower Store", with which tables and news lead to a place in the game.
#pragma once

#include <string_view>

namespace vextor {

enum class History;

/// What UIManager::ParamJump does unless a script has followed the jump.
void FollowJump(std::string_view jump, History history);

}  // namespace vextor
