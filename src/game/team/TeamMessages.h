// Fetching and storing teams.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Asks for the player's teams.
struct GameMessage_CGFetchTeam {
  static constexpr GameMessageDefine messageId{1459};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// All teams.
struct GameMessage_GCFetchTeamRet {
  static constexpr GameMessageDefine messageId{1460};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mainteamtag;  // TeamTag
  Repeated<3, TeamInfo> team_info_list;
  Undeclared undeclared;
};

/// Stores a team under its tag.
struct GameMessage_CGSubmitTeam {
  static constexpr GameMessageDefine messageId{1457};
  static constexpr bool spends = true;  // a fight may wait for its answer, which names no team
  Optional<1, TeamInfo> team_info;
  Undeclared undeclared;
};

/// Whether the team was stored.
struct GameMessage_GCSubmitTeamRet {
  static constexpr GameMessageDefine messageId{1458};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Makes a team the main one.
struct GameMessage_CGSetMainTeamTag {
  static constexpr GameMessageDefine messageId{1871};
  Optional<1, int32_t> tag;  // TeamTag
  Undeclared undeclared;
};

/// Whether it became so. It comes from the server, despite its name.
struct GameMessage_CGSetMainTeamTagRET {
  static constexpr GameMessageDefine messageId{1872};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily TeamMessages();

}  // namespace vextor
