// Team rooms ("pre-rooms"): those that the lobby lists, the player's own, and the invitations into others.
#pragma once

#include <map>
#include <set>

#include "framework/time/TimeDataTool.h"
#include "game/common/OpenQuestions.h"
#include "game/player/IPlayerInfo.h"
#include "game/room/PreRoomMessages.h"

namespace vextor {

struct TeamIndexTableData;
struct TeamRoomTableData;

/// What a room is for. Each is null if the table lacks it.
class RoomRows {
 public:
  explicit RoomRows(int dataId);

  const TeamRoomTableData* roomData;
  const TeamIndexTableData* indexData;
};

/// A room of the lobby.
class ServerPreRoomData : public RoomRows {
 public:
  explicit ServerPreRoomData(const PreRoomInfo& record) : RoomRows(record.preroomdataid), preRoom(record) {}

  /// Of the list: below 0 when `a` comes first.
  static int Order(const ServerPreRoomData& a, const ServerPreRoomData& b);

  PreRoomInfo preRoom;
};

/// A member of the player's room.
class ServerPreRoomPlayerData : public IPlayerInfo {
 public:
  explicit ServerPreRoomPlayerData(const PreRoomPlayerInfo& record) : preRoomPlayer(record) {}

  std::string name() const override { return preRoomPlayer.name; }
  int64_t guid() const override { return preRoomPlayer.guid; }
  int portrait() const override { return preRoomPlayer.portrait; }
  int portraitFrame() const override { return preRoomPlayer.portraitframe; }
  int level() const override { return preRoomPlayer.level; }
  int status() const override { return preRoomPlayer.onlinestatus; }
  int64_t guildid() const override { return 0; }
  bool ready() const { return preRoomPlayer.ready; }

  PreRoomPlayerInfo preRoomPlayer;
};

using RoomMemberPtr = std::shared_ptr<ServerPreRoomPlayerData>;

/// The room that the player is in. Each reply that carries a whole room makes a new one.
class ServerMyRoomData : public RoomRows {
 public:
  ServerMyRoomData(int64_t roomguid, int roomid, const PreRoomLimitInfo& limitinfo);

  void UpdatePlayerList(const std::vector<PreRoomPlayerInfo>& members);
  void AddPlayer(const PreRoomPlayerInfo& member);
  void RemovePlayer(int64_t guid);
  void UpdatePlayerReady(int64_t guid, bool ready);

  // Null, or empty, when there is no such member.
  RoomMemberPtr GetMember(int64_t guid) const;
  RoomMemberPtr leader() const;
  std::string GetMemberName(int64_t guid) const;

  // Of the player.
  bool isLeader() const;
  bool isReady() const;

  const int64_t roomguid;
  const int roomid;  ///< of `roomData`
  const PreRoomLimitInfo limitinfo;
  const DateTime overtime;                ///< when it is dissolved
  std::vector<RoomMemberPtr> playerList;  ///< in the server's order
};

class ServerPreRoomList {
 public:
  /// Those that the player may enter come first, and among them those that still wait.
  void UpdateRoomList(const std::vector<PreRoomInfo>& rooms);

  /// The player wants no invitations from that player for a while.
  void AddRefuseList(int64_t inviter) { refusedAt_[inviter] = TimeDataTool::GetCurrentTime(); }
  bool inRefuseList(int64_t inviter) const;

  /// An invitation is on the screen. False if one of that player is already.
  bool AddInviteList(int64_t inviter) { return inviters_.insert(inviter).second; }
  void RemoveIntiveList(int64_t inviter) { inviters_.erase(inviter); }

  // By the inviter's guid: when the player refused, and whose invitations are on the screen.
  const std::map<int64_t, DateTime>& refuseList() const { return refusedAt_; }
  const std::set<int64_t>& inviteList() const { return inviters_; }

  struct Invitation {
    GameMessage_GCPreRoomBeInvitedRET message;
    double cameAt;  ///< in real time
  };
  /// The latest of each who has invited a player who was not free. Those that are still good are shown afterwards.
  std::vector<Invitation> putOff;

  OpenQuestions questions;  ///< whether to return to a battle or a team

  std::vector<ServerPreRoomData> roomList;
  std::shared_ptr<ServerMyRoomData> myRoom;  ///< null while the player is in none

 private:
  std::map<int64_t, DateTime> refusedAt_;
  std::set<int64_t> inviters_;
};

}  // namespace vextor
