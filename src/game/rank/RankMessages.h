// Pages of the rank lists.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/rank/RankEnums.h"

namespace vextor {

/// A ranked player.
struct RankData {
  Optional<2, int64_t> playerguid;
  Optional<3, int32_t> score;
  Optional<4, std::string> name;
  Optional<5, int32_t> portrait;
  Optional<6, int32_t> portraitframe;
  Optional<7, int32_t> duan;  // the tier, a row of that list's own table
  Optional<8, std::string> guildname;
  Optional<9, int32_t> level;
  Optional<10, std::string> worldname;
  Optional<11, int64_t> time;
  Optional<12, std::string> account;
  Optional<13, int64_t> guildguid;
  Undeclared undeclared;
};

/// Ranked players. No message carries this list.
struct RankDataList {
  Repeated<1, RankData> rankdata;
  Undeclared undeclared;
};

/// A place and who holds it.
struct RankInfo {
  Optional<1, int32_t> rank;  // from 1; 0 for unranked
  Optional<2, RankData> rankdata;
  Undeclared undeclared;
};

/// Asks for a page.
struct GameMessage_CGRequireRank {
  static constexpr GameMessageDefine messageId{1059};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> start;     // the first place, from 1
  Optional<3, int32_t> end;       // the last, inclusive
  Optional<4, int32_t> ranktype;  // RANK_LIST_TYPE
  Optional<5, bool> needselfrank;
  Undeclared undeclared;
};

/// A page, and the player's own place.
struct GameMessage_GCRequireRankRET {
  static constexpr GameMessageDefine messageId{1060};
  Optional<1, int32_t> result;
  Repeated<2, RankInfo> ranklist;
  Optional<3, int32_t> ranktype;  // RANK_LIST_TYPE
  Optional<4, int32_t> selfrank;  // 0 for unranked
  Optional<5, int32_t> selfscore;
  Optional<6, int32_t> selfduan;
  Undeclared undeclared;
};

MessageFamily RankMessages();

}  // namespace vextor
