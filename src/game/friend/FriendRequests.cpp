#include "game/friend/FriendRequests.h"

#include "game/common/Refusal.h"
#include "game/friend/ServerFriendList.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void SendMsgApplyFriend(int64_t guid) {
  if (!Refused(Mirror<ServerFriendList>().CheckFriendListFull() ? "FRIEND_MAX" : "")) OperateFriend(FRO_APPLY, guid);
}

void SendMsgAgreeApplyFriend(int64_t guid) {
  if (!Refused(Mirror<ServerFriendList>().CheckFriendListFull() ? "FRIEND_MAX_APPLY" : ""))
    OperateFriend(FRO_AGREE_APPLY, guid);
}

}  // namespace vextor
