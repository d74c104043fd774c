// Who can be chosen for a team, and what it may be called.
#pragma once

#include "game/story/StoryEnums.h"
#include "game/team/TeamDraft.h"

namespace vextor {

inline constexpr int selectableTeams = TEAM_TAG_FOUR;

/// Those of that level or above, the best first. During a run through the secret area, who is out exploring is missing.
std::vector<HeroPtr> HeroesToChooseFrom(int lowestLevel = 0);

/// Whether team one is the main team, has a free slot, and the player has a hero for it. `shown` has the guests.
bool HasHeroToSpare(const TeamDraft& shown);

/// False, and they are asked for, while the client knows of no friends. OnAskFriendInfoRet follows.
bool FriendsAreKnown();

/// A leader or a beast that the player has yet to gain.
struct LockedUnit {
  static std::vector<LockedUnit> Leaders();
  static std::vector<LockedUnit> Beasts();

  const HeroMainTableData* row = nullptr;
  std::string condition;
};

/// Until the player gives it another.
std::string DefaultTeamName(int tag);
bool IsUnnamed(const TeamInfo& team);

/// Six letters, digits or signs of an eastern script at most, the first no digit.
bool IsTeamName(std::string_view name);
/// The test of a name in the making: without an ideograph it has only Latin letters, digits and underscores.
bool MayBeTyped(std::string_view name);

/// Whether another than the team of that tag has it.
bool IsTeamNameTaken(std::string_view name, TeamTag tag);

}  // namespace vextor
