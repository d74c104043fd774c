// What the team editor's events carry.
#pragma once

#include <optional>

#include "game/team/TeamEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// What the editor has been opened to choose.
enum class OpenType { Null, Leader, Godbeast, NormalHero, AssistHero, HiredHero, FollowHero, PVCHero };

/// Of OnExitEditor.
struct ExitEditorMsgArgs {
  TeamTag tag = TEAM_TAG_NONE;
  OpenType openType = OpenType::Null;
  std::optional<TeamInfo> teamInfo;  ///< as edited
};

}  // namespace vextor
