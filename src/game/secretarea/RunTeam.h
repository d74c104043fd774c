// The team of a run: what it pays, how it begins, and the player's share in it when it is changed in a rest room.
#pragma once

#include "game/secretarea/SecretRoomMessages.h"
#include "game/team/TeamDraft.h"

namespace vextor {

/// What it costs to set out alone; nothing while there is a free entry.
int StaminaForRun();

/// Heroes who are out exploring leave their slots.
void LeaveOutExplorers(TeamDraft& team);

/// The team that the device remembers under the key, or else a stored one: in six slots, without explorers.
TeamDraft RememberedRunTeam(int saveKey, TeamTag tag);

/// Of the rest room's team page and team popup.
struct RestRoomTeamArgs {
  static RestRoomTeamArgs Of(const GameMessage_RCStartSecretAreaRoomRET& room, int originsecretroomid);

  int mapid = 0;
  int64_t roomGUID = 0;
  int originsecretroomid = 0;
  int room_server_id = 0;
  std::vector<BattlePlayerInfo> allFighter;  ///< the captain first
  std::vector<int> blessList;                ///< by frame
  bool isLeader = true;
  TeamDetailInfo teamDetail;
  std::vector<SecretAreaHeroHp> allHeroHp;

  // For the popup only.
  int instanceId = 0;  ///< the device remembers the team under it
  TeamTag tag = TEAM_TAG_ONE;
  int countdown = 0;
};

class RestRoomTeam {
 public:
  explicit RestRoomTeam(RestRoomTeamArgs given);

  /// Everybody's units, as the room has them.
  TeamDraft Whole(TeamTag tag) const;
  /// The same with 0 in the slots of the others.
  TeamDraft OwnShare(TeamTag tag) const;

  /// Only the own slots are taken over.
  void TakeEdited(TeamDraft& team, const TeamInfo& edited) const;

  /// As on entering the room.
  CarriedHealth HealthOf(int64_t guid, const HeroAttr& attr) const;

  void SendChange(const TeamDraft& team) const;

  const RestRoomTeamArgs args;
  int playerCount = 1;
  SlotRange own;
};

}  // namespace vextor
