// The rows by which friends' heroes and heroes for hire are shown. Editor and popup each have their own.
#pragma once

#include "engine/ui/Widget.h"
#include "game/team/TeamRules.h"

namespace vextor {

struct HireOffer;

/// Where a guest of the editor's lists stands.
struct GuestMarks {
  bool placed = false;
  bool picked = false;    ///< it waits for a slot
  bool excluded = false;  ///< another is placed
};

class TeamEditHelpHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamManagerWindow/CmptHelpHeroCard";

  void Init(const ServerFriendData& lender, GuestMarks marks) const;
};

class TeamEditHiredHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamManagerWindow/CmptHireHeroCard";

  void Init(const HireOffer& offer, GuestMarks marks) const;
};

class TeamFriendHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamSelectionWindow/FriendHeroHead";

  void Init(const ServerFriendData& lender, bool placed) const;
};

class TeamHiredHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamSelectionWindow/RentHeroHead";

  void Init(const HireOffer& offer, bool placed) const;
};

}  // namespace vextor
