// A team while it is being put together: always a copy, never the mirror's record.
//
// Guests lie beside the player's guids, never in them. A guest covers whoever has that slot, who is back when it
// leaves.
#pragma once

#include <array>
#include <optional>

#include "game/common/Refusal.h"
#include "game/friend/ServerFriendData.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamEditorArgs.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitLook.h"

namespace vextor {

struct InfiniteTowerHeroData;

/// Units that need not be the player's: an opponent's team, or a room's.
struct Lineup {
  static Lineup Of(const TeamDetailInfo& detail);

  LeaderPtr leader;
  GodBeastPtr beast;
  std::vector<HeroPtr> heroes;  ///< by frame; null for an empty one
};

enum class Occupant { Nobody, Own, Story, Friend, Hired, Teammate };

/// Who stands in a frame.
struct TeamMember {
  /// Nobody for null.
  static TeamMember Of(HeroPtr hero, Occupant kind = Occupant::Own);

  Occupant kind = Occupant::Nobody;
  const HeroMainTableData* row = nullptr;  ///< null where the tables lack it
  UnitLook look;
  int fashionId = 0;
  HeroPtr hero;  ///< null for the story's hero and a hired one
};

using TeamMembers = std::array<TeamMember, heroFrames>;

struct TeamDraft {
  struct StoryHero {
    int pos = 0;
    int storyHero = 0;          ///< a HeroMainTableData row
    int storyHeroProperty = 0;  ///< an EnemyPropertyData row
  };
  struct Assist {
    int pos = 0;
    FriendPtr lender;
  };
  struct Hire {
    int pos = 0;
    const InfiniteTowerHeroData* row = nullptr;
  };

  static TeamDraft Of(const TeamInfo& team) { return {TeamTag{*team.tag}, team.name, team.heroes}; }

  // Who is where.

  /// The player's own, who may be gone meanwhile; 0 for none.
  int64_t GuidAt(int pos) const;
  /// Not one that is gone. A guest may cover it.
  bool HasOwnUnit(int pos) const;
  Occupant At(int pos) const;
  TeamMembers Members() const;
  LeaderPtr Leader() const;
  GodBeastPtr Beast() const;

  /// The first of the player's hero slots in which nobody stands.
  std::optional<int> FreeSlot() const;

  /// The slot that holds the guid, covered or not.
  std::optional<int> SlotOf(int64_t guid) const;
  bool HeroInTeam(int64_t guid) const { return SlotOf(guid).has_value(); }
  /// It is in the team, and no guest covers it.
  bool Fights(int64_t guid) const;

  // Changes.

  /// The unit leaves any other slot, and a friend's or hired hero leaves this one. 0 empties it.
  void Put(int pos, int64_t guid);
  Refusal PutonHero(int64_t guid);
  /// Whoever is seen there leaves, unless that is the story's hero.
  Refusal PutDown(int pos);

  /// Becomes another of the player's teams. Of the guests only the story's stays.
  void SwitchTo(TeamTag other);
  void Pad() { heroes.resize(std::max<size_t>(heroes.size(), MAX_TEAMMATE)); }

  // What leaves the client.

  /// Without the units that are gone.
  TeamInfo ToStore() const;
  TeamHeroData Guests() const;

  TeamTag tag = TEAM_TAG_NONE;
  std::string name;
  std::vector<int64_t> heroes;  ///< the player's own, by slot; there may be fewer than MAX_TEAMMATE

  std::optional<StoryHero> story;
  std::optional<Assist> assist;
  std::optional<Hire> hire;

  SlotRange own;
  Lineup teammates;  ///< who is shown outside `own`
};

/// The same name and the same guids in the same slots.
bool SameTeam(const TeamInfo& a, const TeamInfo& b);

}  // namespace vextor
