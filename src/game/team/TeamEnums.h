// The teams that a player keeps, and the slots of a team.
#pragma once

#include <cstddef>
#include <cstdint>

namespace vextor {

/// The key under which a team is stored.
enum TeamTag : int32_t {
  TEAM_TAG_NONE = 0,  // as the main team: none chosen yet
  TEAM_TAG_ONE = 1,
  TEAM_TAG_TWO = 2,
  TEAM_TAG_THREE = 3,
  TEAM_TAG_FOUR = 4,
  TEAM_TAG_PVC_DEFENSE = 5,  // defends the player in the arena
};

// A slot is also called "pos".
inline constexpr size_t leaderSlot = 0, godBeastSlot = 1, firstHeroSlot = 2;
inline constexpr int NORMAL_HERO_POS = firstHeroSlot;
inline constexpr int MAX_TEAMMATE = 6;
inline constexpr int FIX_HERO_POS = 1;  ///< a level's `storyheroposition` is this much above the slot

// Between a hero's slot and the frame that shows it.
inline constexpr int heroFrames = MAX_TEAMMATE - NORMAL_HERO_POS;
constexpr int HeroTeamPosToUIPos(int pos) { return pos - NORMAL_HERO_POS; }
constexpr int HeroUIPosToTeamPos(int frame) { return frame + NORMAL_HERO_POS; }

/// The slots that the player may fill.
struct SlotRange {
  /// In a room, by the player's place in it. Only its leader chooses the team's leader and beast.
  static constexpr SlotRange InRoom(int playerCount, int myPos, bool isLeader) {
    if (playerCount <= 1) return {};
    const int first = NORMAL_HERO_POS + myPos;
    if (playerCount == 2) return isLeader ? SlotRange{0, first + 2} : SlotRange{first + 1, MAX_TEAMMATE};
    return {isLeader ? 0 : first, first + 1};
  }

  bool Has(int pos) const { return pos >= begin && pos < end; }
  bool operator==(const SlotRange&) const = default;

  int begin = 0, end = MAX_TEAMMATE;
};

}  // namespace vextor
