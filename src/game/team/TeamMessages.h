// The messages of team.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGSubmitTeam {
  static constexpr GameMessageDefine messageId{1457};
  Optional<1, TeamInfo> team_info;
  Undeclared undeclared;
};

struct GameMessage_GCSubmitTeamRet {
  static constexpr GameMessageDefine messageId{1458};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGFetchTeam {
  static constexpr GameMessageDefine messageId{1459};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCFetchTeamRet {
  static constexpr GameMessageDefine messageId{1460};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mainteamtag;
  Repeated<3, TeamInfo> team_info_list;
  Undeclared undeclared;
};

struct GameMessage_CGSetMainTeamTag {
  static constexpr GameMessageDefine messageId{1871};
  Optional<1, int32_t> tag;
  Undeclared undeclared;
};

struct GameMessage_CGSetMainTeamTagRET {
  static constexpr GameMessageDefine messageId{1872};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily TeamMessages();

}  // namespace vextor
