// Another player as the friends' lists hold them, with the hero that they lend.
#pragma once

#include <memory>

#include "game/friend/FriendEnums.h"
#include "game/friend/FriendRecords.h"
#include "game/player/IPlayerInfo.h"

namespace vextor {

class NormalHero;

class ServerFriendData : public IPlayerInfo {
 public:
  explicit ServerFriendData(const FriendInfo& record);

  std::string name() const override { return info.friendname; }
  int64_t guid() const override { return info.guid; }
  int portrait() const override { return info.portrait; }
  int portraitFrame() const override { return info.portraitframe; }
  int level() const override { return info.level; }
  int status() const override { return info.status; }
  int64_t guildid() const override { return info.guildid; }
  int duan() const { return info.duanlevel; }
  int duanScore() const { return info.duanscore; }

  /// Whether the player has borrowed their hero on this calendar day.
  bool AssistedToday() const;

  // Below 0 when `a` comes first.

  /// Those who are there first; then by FriendPointOrder; then by level, or the absent by their last visit.
  static int Order(const ServerFriendData& a, const ServerFriendData& b);
  /// The strongest hero that can still be borrowed first.
  static int OrderByHero(const ServerFriendData& a, const ServerFriendData& b);

  /// 0: their point waits to be collected; 1: they can be given one; 2: nothing to do.
  static int FriendPointOrder(int receiveState, int sendState);

  FriendInfo info;
  std::shared_ptr<NormalHero> hero;  ///< null if they lend none
};

using FriendPtr = std::shared_ptr<ServerFriendData>;

}  // namespace vextor
