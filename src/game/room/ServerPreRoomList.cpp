#include "game/room/ServerPreRoomList.h"

#include "engine/Capped.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomLocks.h"
#include "game/room/RoomTables.h"

namespace vextor {

RoomRows::RoomRows(int dataId)
    : roomData(Table<TeamDataSet>().GetTeamRoomData(dataId)),
      indexData(roomData ? Table<TeamDataSet>().GetTeamIndexData(roomData->instanceid) : nullptr) {}

ServerMyRoomData::ServerMyRoomData(int64_t roomguid, int roomid, const PreRoomLimitInfo& limitinfo)
    : RoomRows(roomid),
      roomguid(roomguid),
      roomid(roomid),
      limitinfo(limitinfo),
      overtime(TimeDataTool::GetCurrentTime() + std::chrono::seconds(CappedInt(limitinfo.remainingsecs))) {}

void ServerMyRoomData::UpdatePlayerList(const std::vector<PreRoomPlayerInfo>& members) {
  playerList.clear();
  for (const PreRoomPlayerInfo& member : members) AddPlayer(member);
}

void ServerMyRoomData::AddPlayer(const PreRoomPlayerInfo& member) {
  playerList.push_back(std::make_shared<ServerPreRoomPlayerData>(member));
}

void ServerMyRoomData::RemovePlayer(int64_t guid) { std::erase(playerList, GetMember(guid)); }

void ServerMyRoomData::UpdatePlayerReady(int64_t guid, bool ready) {
  if (const RoomMemberPtr member = GetMember(guid)) member->preRoomPlayer.ready = ready;
}

RoomMemberPtr ServerMyRoomData::GetMember(int64_t guid) const {
  const auto member = std::ranges::find(playerList, guid, &IPlayerInfo::guid);
  return member == playerList.end() ? nullptr : *member;
}

RoomMemberPtr ServerMyRoomData::leader() const {
  const auto master = std::ranges::find_if(playerList, [](const auto& one) { return *one->preRoomPlayer.ismaster; });
  return master == playerList.end() ? nullptr : *master;
}

std::string ServerMyRoomData::GetMemberName(int64_t guid) const {
  const RoomMemberPtr member = GetMember(guid);
  return member ? member->name() : "";
}

bool ServerMyRoomData::isLeader() const {
  const RoomMemberPtr master = leader();
  return master && Mirror().IsSelf(master->guid());
}

bool ServerMyRoomData::isReady() const {
  const RoomMemberPtr self = GetMember(Mirror<ServerPlayerData>().guid());
  return self && self->ready();
}

int ServerPreRoomData::Order(const ServerPreRoomData& a, const ServerPreRoomData& b) {
  const auto key = [](const ServerPreRoomData& room) {
    const bool locked = !room.roomData || WhyLocked(*room.roomData);
    return std::tuple(locked, *room.preRoom.preroomstate, *room.preRoom.preroomid);
  };
  return key(a) < key(b) ? -1 : key(b) < key(a);
}

void ServerPreRoomList::UpdateRoomList(const std::vector<PreRoomInfo>& rooms) {
  roomList = std::vector<ServerPreRoomData>(rooms.begin(), rooms.end());
  std::ranges::stable_sort(roomList, [](const auto& a, const auto& b) { return ServerPreRoomData::Order(a, b) < 0; });
}

bool ServerPreRoomList::inRefuseList(int64_t inviter) const {
  const auto refusal = refusedAt_.find(inviter);
  return refusal != refusedAt_.end() &&
         TimeDataTool::GetCurrentTime() - refusal->second <
             std::chrono::seconds(ConstantDataTool::GetIntVal("team_invite_refuse_time"));
}

}  // namespace vextor
