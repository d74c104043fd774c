// A team by its members' guids, in full, and the guests that join it for one battle.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

/// A team of the player's own units.
struct TeamInfo {
  Optional<1, int32_t> tag;       // TeamTag
  Optional<2, std::string> name;  // empty for the default name
  Repeated<4, int64_t> heroes;    // guids: leader, guardian beast, heroes; 0 for an empty place
  Undeclared undeclared;
};

/// Who comes along for one battle without belonging to the team.
struct TeamHeroData {
  Optional<2, int64_t> assistfriend;  // the friend who lends a hero
  Optional<3, int64_t> assistheroguid;
  Optional<4, int64_t> assisttime;     // in replies: when it was lent
  Optional<5, int32_t> assistheropos;  // its place in the team; plus 1 in battle
  Optional<6, int32_t> hireheroid;     // hired for the tower, an InfiniteTowerHeroData row
  Optional<7, int32_t> hireheropos;
  Repeated<8, int64_t> expheroguidlist;  // onlookers who gain experience
  Undeclared undeclared;
};

/// A team with its members in full, as other players' teams arrive. The last fields are those of TeamHeroData.
struct TeamDetailInfo {
  Optional<1, int32_t> tag;  // TeamTag
  Optional<2, std::string> name;
  Optional<3, LeaderInfo> leader;
  Optional<4, GodBeastInfo> godbeast;
  Repeated<5, HeroInfo> heroes;  // by place; guid 0 for an empty one
  Optional<6, int64_t> assistheroguid;
  Optional<7, HeroInfo> assisthero;
  Optional<8, int64_t> assistfriend;
  Optional<9, int64_t> assisttime;
  Optional<10, int32_t> assistheropos;
  Optional<11, int32_t> hireheroid;
  Optional<12, int32_t> hireheropos;
  Repeated<13, int64_t> expheroguidlist;
  Undeclared undeclared;
};

}  // namespace vextor
