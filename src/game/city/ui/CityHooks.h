// Where other subjects take part in the city page. A door fills in its share in a step of Phase::PostInitOther.
#pragma once

#include <optional>

#include "engine/lua/LuaValue.h"
#include "engine/ui/Node.h"

namespace vextor {

struct CityHooks : Single<CityHooks> {
  CityHooks() = default;

  /// What the activity page is opened with.
  std::function<LuaValues()> activities = [] { return LuaValues{}; };
  /// The carnival for its script window, while there is one.
  std::function<std::optional<LuaValue>()> carnival = [] { return std::nullopt; };
  std::function<bool()> haveSecretShop = [] { return false; };

  /// The entrance is over. Tutorials and start-up notices begin; the chat strip and the news board find their nodes
  /// in the page's content.
  Signal<Node> entered;
  Signal<> left;
  /// The player is on the way from the city to the choice of matches.
  Signal<> choosingMatch;
};

}  // namespace vextor
