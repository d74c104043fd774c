// Jumps: texts such as "Shop,Base Shop,Tower Store", with which tables and news lead to a place in the game. Each
// subject's door says where those to its own places lead:
//
//   AddJumps(client, {{"Leader", "Skill", ToPage(LeaderDevelopWindow, ...)}, ...});
#pragma once

#include <functional>
#include <optional>
#include <string_view>
#include <vector>

#include "framework/event/EventArgs.h"
#include "framework/windows/WindowPage.h"
#include "game/common/Refusal.h"

namespace vextor {

class Client;
enum class History;

/// A text, taken apart at its commas.
struct Jump {
  std::optional<int> Number() const;  ///< that `detail` is; none if it is missing or something else

  std::string_view kind;
  std::optional<std::string_view> place, detail;
  History history;
};

struct JumpRoute {
  std::string_view kind;
  std::optional<std::string_view> place;  ///< none: for the kind alone. What bars that bars all places of the kind
  std::function<void(const Jump&)> lead;
  std::function<Refusal()> whyNot = {};  ///< none where the way is always open
};

struct JumpRoutes : std::vector<JumpRoute> {};

void AddJumps(Client& client, std::initializer_list<JumpRoute> routes);

std::function<void(const Jump&)> ToPage(WindowPage page, EventArgs args = {});

/// What UIManager::ParamJump does unless a script has followed the jump.
void FollowJump(std::string_view jump, History history);

}  // namespace vextor
