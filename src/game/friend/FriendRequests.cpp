#include "game/friend/FriendRequests.h"

#include "framework/windows/UIManager.h"
#include "game/friend/ServerFriendList.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void SendMsgApplyFriend(int64_t guid) {
  if (Mirror<ServerFriendList>().CheckFriendListFull()) return Windows().ShowPopWarningByIndex("FRIEND_MAX");
  OperateFriend(FRO_APPLY, guid);
}

void SendMsgAgreeApplyFriend(int64_t guid) {
  if (Mirror<ServerFriendList>().CheckFriendListFull()) return Windows().ShowPopWarningByIndex("FRIEND_MAX_APPLY");
  OperateFriend(FRO_AGREE_APPLY, guid);
}

}  // namespace vextor
