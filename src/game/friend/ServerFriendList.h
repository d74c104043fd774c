// The player's friends, those who want to be, and those who are blocked. Nobody stands twice in a list. Scripts can
// replace each function.
#pragma once

#include <set>

#include "framework/Keyed.h"
#include "game/friend/ServerFriendData.h"

namespace vextor {

class ServerFriendList {
 public:
  ServerFriendList();

  // In place of what was held.
  void UpdateList(const std::vector<FriendInfo>& players);  ///< friends and the applications both ways
  void UpdateAccuseList(const std::vector<FriendInfo>& players);
  void UpdateSearchList(const std::vector<FriendInfo>& found);
  void UpdateSearchListFilter(const std::vector<FriendInfo>& suggested);  ///< sorted, and only strangers

  // What the player has done, and what another has. `operation` is a FriendOperateType.
  void OperateFriend(int operation, int64_t guid);
  void NotifyFriend(int operation, const FriendInfo& player);

  // Friends.
  void AddFriend(const FriendPtr& player);
  void DelFriend(int64_t guid);
  FriendPtr GetFriend(int64_t guid) const;
  bool IsFriend(int64_t guid) const;
  bool CheckFriendListFull() const;
  static int FriendLimit();

  /// Those who lend a hero, the best choice first.
  std::vector<FriendPtr> GetFriendAssistList() const;

  // Applications to the player.
  void AddApply(const FriendPtr& player);
  void DelApply(int64_t guid);
  FriendPtr GetApply(int64_t guid) const;
  bool IsHaveFriendApply() const;

  // The day's points.
  void SetSendFriendPoint(int64_t guid);
  void SetReceiveFriendPoint(int64_t guid);
  bool CanSendFriendPoint() const;
  bool CanReceiveFriendPoint() const;

  /// Applies an AccusationType, and tells the windows or the player.
  void OperateAccuse(int operation, const FriendInfo& player);
  bool isAccuse(int64_t guid) const;

  using Players = Keyed<FriendPtr, &IPlayerInfo::guid>;

  Players friendList;  ///< by ServerFriendData::Order, as of the last change of members
  Players applyList;   ///< in the order in which they came
  Players serchList;   ///< the last search or suggestion
  Players accuseList;
  std::set<int64_t> addList;  ///< whose answer the player waits for
};

/// The players met lately, to be invited into a team room.
class ServerRecentFriendList {
 public:
  ServerRecentFriendList();

  void UpdateList(const std::vector<FriendInfo>& players);

  ServerFriendList::Players recentList;
};

}  // namespace vextor
