// The protocol's records of team.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

struct TeamDetailInfo {
  Optional<1, int32_t> tag;
  Optional<2, std::string> name;
  Optional<3, LeaderInfo> leader;
  Optional<4, GodBeastInfo> godbeast;
  Repeated<5, HeroInfo> heroes;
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

struct TeamHeroData {
  Optional<2, int64_t> assistfriend;
  Optional<3, int64_t> assistheroguid;
  Optional<4, int64_t> assisttime;
  Optional<5, int32_t> assistheropos;
  Optional<6, int32_t> hireheroid;
  Optional<7, int32_t> hireheropos;
  Repeated<8, int64_t> expheroguidlist;
  Undeclared undeclared;
};

struct TeamInfo {
  Optional<1, int32_t> tag;
  Optional<2, std::string> name;
  Repeated<4, int64_t> heroes;
  Undeclared undeclared;
};

}  // namespace vextor
