// The search for the gods: a region's chain of search levels, each with one or two fights.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Asks for the state of the search.
struct GameMessage_CGGetSearchGodsInfo {
  static constexpr GameMessageDefine messageId{1781};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The state of the search.
struct GameMessage_GCGetSearchGodsInfoRET {
  static constexpr GameMessageDefine messageId{1782};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;          // a SearchGodsMainTableData row; 0 for no search
  Optional<3, int32_t> sglevelid;      // a SearchGodsLevelTableData row; -1 for the first
  Optional<4, int32_t> passid;         // the fight of it already won, a row of the level table
  Repeated<5, int64_t> restingheroes;  // guids of those who can't be picked
  Undeclared undeclared;
};

/// Starts or gives up a search.
struct GameMessage_CGSearchGodsCtrl {
  static constexpr GameMessageDefine messageId{1783};
  static constexpr bool spends = true;
  Required<1, int32_t> cmd;  // 1 start, 2 give up
  Undeclared undeclared;
};

/// What the command did.
struct GameMessage_GCSearchGodsCtrlRET {
  static constexpr GameMessageDefine messageId{1784};
  Required<1, int32_t> result;
  Optional<2, int32_t> data;    // the new search's region; negative after giving up
  Repeated<3, itemInfo> items;  // new totals, after a start
  Undeclared undeclared;
};

/// Asks for a fight of the current search level.
struct GameMessage_CGFightSearchGods {
  static constexpr GameMessageDefine messageId{1785};
  static constexpr bool spends = true;
  Optional<1, int32_t> levelid;  // a row of the level table
  Optional<2, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

/// The room in which the fight runs.
struct GameMessage_GCFightSearchGodsRET {
  static constexpr GameMessageDefine messageId{1786};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> room_server_id;
  Undeclared undeclared;
};

/// Never sent: the result comes unasked.
struct GameMessage_CGSearchGodsFightResult {
  static constexpr GameMessageDefine messageId{1787};
  Optional<1, int32_t> sglevelid;
  Undeclared undeclared;
};

/// The result of a fight.
struct GameMessage_GCSearchGodsFightResultRET {
  static constexpr GameMessageDefine messageId{1788};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> nextsglevel;  // where the search stands now; 0 if it is over
  Optional<5, HeroAttrInfo> heroattrinfo;
  Optional<6, int32_t> curstate;  // the wave reached, from 1
  Optional<7, int32_t> maxstage;  // waves in all
  Repeated<8, int64_t> restingheroes;
  Undeclared undeclared;
};

MessageFamily SearchGodsMessages();

}  // namespace vextor
