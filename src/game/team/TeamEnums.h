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

}  // namespace vextor
