// The rows by which friends' heroes, heroes for hire and onlookers are shown. Editor and popup each have their own.
#pragma once

#include "engine/ui/Widget.h"
#include "game/team/TeamRules.h"
#include "game/team/WatchSlots.h"

namespace vextor {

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

/// One of the player's heroes, marked if it is the one that is lent to friends.
class FriendHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://FriendWindow/FriendHeroHead";

  void Init(const HeroPtr& hero, bool assist) const;
};

/// An onlooker's place.
class CmptAudience : public Widget {
 public:
  static constexpr std::string_view item = "ui://TeamManagerWindow/CmptAudience";

  /// A row for each place; `onlookers` are their guids by place.
  static void Fill(const Node& list, const std::vector<ExpHeroPosInfo>& slots, const std::vector<int64_t>& onlookers);

  void InitData(const HeroPtr& hero, ExpStatus status) const;
};

}  // namespace vextor
