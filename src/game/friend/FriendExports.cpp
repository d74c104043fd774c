#include "game/friend/FriendExports.h"

#include "game/friend/FriendEvents.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/PlayerInfoWindowArgs.h"
#include "game/friend/ServerFriendList.h"
#include "game/player/MirrorExports.h"
#include "game/unit/NormalHero.h"

namespace vextor {

void ExportFriend(Client& client) {
  using Data = ServerFriendData;
  using List = ServerFriendList;
  client.exports->Records<OperateFriendRetArgs, FriendPointChangeArgs, PlayerInfoWindowArgs>();
  ExportOnMirror<SendMsgAskFriendInfo, SendMsgAskRecentFriendInfo, SendMsgChatAskFriendInfo, SendMsgApplyFriend,
                 SendMsgAgreeApplyFriend, OperateFriend, SendMsgDelFriend, SendMsgRefuseApplyFriend,
                 SendMsgRefuseAllApplyFriend, SendMsgForbidApplyFriend, SendMsgAllowApplyFriend,
                 SendMsgRequireRandomPlayer, SendMsgRequireFriendPoint, SendMsgSendFriendPoint,
                 SendOneKeyRequireFriendPoint, SendOneKeySendFriendPoint, SendMsgAccusePlayer>(client);
  ExportRecord<ServerFriendList>(client, "friendList");
  ExportRecord<ServerRecentFriendList>(client, "recentFriendList");
  client
      .Export<ServerDataManager>()
      // Nobody fills it: those whom the player has blocked are friendList.accuseList.
      .Property("accusationinfoList", [](ServerDataManager&) { return std::make_shared<List>(); })
      .Function("SendMsgSearchFriend", [](ServerDataManager&, int64_t guid) { SendMsgSearchFriend(guid); })
      .Function("SendMsgSearchFriend", [](ServerDataManager&, const std::string& name) { SendMsgSearchFriend(name); });
  client.Export<Data>()
      .Members<&Data::info, &Data::hero, &Data::Order, &Data::OrderByHero, &Data::FriendPointOrder>()
      .Base<IPlayerInfo>()
      .Constructor<FriendInfo>()
      .Property("duan", &Data::duan)
      .Property("duanScore", &Data::duanScore);
  client.Export<List>()
      .Members<&List::UpdateList, &List::UpdateAccuseList, &List::UpdateSearchList, &List::UpdateSearchListFilter,
               &List::OperateFriend, &List::NotifyFriend, &List::AddFriend, &List::DelFriend, &List::GetFriend,
               &List::IsFriend, &List::CheckFriendListFull, &List::GetFriendAssistList, &List::AddApply,
               &List::DelApply, &List::GetApply, &List::IsHaveFriendApply, &List::SetSendFriendPoint,
               &List::SetReceiveFriendPoint, &List::CanSendFriendPoint, &List::CanReceiveFriendPoint, &List::isAccuse,
               &List::addList>()
      .Function("OperateAccuse",
                [](List& list, int operation, const std::optional<FriendInfo>& player) {
                  if (player) list.OperateAccuse(operation, *player);
                })
      .Property("FriendLimit", [](const List&) { return List::FriendLimit(); })
      .Property("friendList", [](const List& list) { return list.friendList.All(); })
      .Property("applyList", [](const List& list) { return list.applyList.All(); })
      .Property("serchList", [](const List& list) { return list.serchList.All(); })
      .Property("accuseList", [](const List& list) { return list.accuseList.All(); });
  client.Export<ServerRecentFriendList>().Members<&ServerRecentFriendList::UpdateList>().Property(
      "recentList", [](const ServerRecentFriendList& list) { return list.recentList.All(); });
}

}  // namespace vextor
