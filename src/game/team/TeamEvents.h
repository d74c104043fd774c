// What the team editor's events carry.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "framework/event/MessageDefine.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

class ServerFriendData;

/// The server has not taken the new main team, or may not know of it. Whoever has switched ahead of its answer goes
/// back.
inline constexpr MessageDefine OnMainTeamRefused{1061};

/// What the editor has been opened to choose.
enum class OpenType { Null, Leader, Godbeast, NormalHero, AssistHero, HiredHero, FollowHero, PVCHero };

/// Of OnChangeEditorTeamHero.
struct TeamEditorChangeHeroArgs {
  static constexpr int guestLeft = -1;

  TeamInfo teamInfo;  ///< the player's own units, as edited so far
  OpenType openType = OpenType::Null;
  int pos = 0;  ///< the slot that has been filled or emptied; 0 for the leader and the beast; or guestLeft
  std::shared_ptr<ServerFriendData> selectFriend;
  int towerHeroId = 0;
};

/// Opens the popup in which a team is renamed, and comes back with OnEditName.
struct EditNameArgs {
  std::string text;
};

/// Of OnExitEditor.
struct ExitEditorMsgArgs {
  TeamTag tag = TEAM_TAG_NONE;
  OpenType openType = OpenType::Null;
  std::optional<TeamInfo> teamInfo;  ///< as edited
};

}  // namespace vextor
