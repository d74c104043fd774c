#include "game/chat/ui/ChatPlayerList.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/chat/ServerChatData.h"
#include "game/common/ShownLine.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ui/IconPlayerHead.h"

namespace vextor {
namespace {

int OnlineStatePage(int status) {
  switch (status) {
    case PLAYER_ONLINE: return 1;
    case PLAYER_FIGHTING: return 2;
    case PLAYER_IN_ROOM: return 3;
    default: return 0;
  }
}

void FillChatPlayerItem(const Node& row, const ChatPlayerData& partner, bool inFriendList, const Action& chosen) {
  const ServerChatData& chat = Mirror<ServerChatData>();
  const int64_t guid = partner.guid();
  row["HeroIcon"].As<IconPlayerHead>().Init(partner);
  row["name"].Text(ShownLine(partner.name()));
  row.Page("Friend", inFriendList || Mirror<ServerFriendList>().IsFriend(guid) ? 1 : 0);
  row.Page("Onlinestate", OnlineStatePage(partner.status()));

  row.Page("redPoint", partner.GetRedPoint() && chat.CurPrivateGuid != guid ? "show" : "hide");

  row["Add"].Click([guid] { SendMsgApplyFriend(guid); });
  row["Del"].Show(!inFriendList).Click([guid] { Mirror<ServerChatData>().SendDeleteRecentRecord(guid); });
  row.Click([=] {
    Mirror<ServerChatData>().CurPrivateGuid = guid;
    Mirror<ServerChatData>().GurPrivateIsFriend = inFriendList;
    chosen();
  });
}

}  // namespace

void ChatPlayerList::OnInit() {
  ui["foldBtn"].Toggles().Click([this] { Arrange(); });
}

void ChatPlayerList::Show(Of kind, const std::vector<ChatPlayerPtr>& partners, int limit, Action chosen) {
  ui["title"].Text(LocalizedDataTool::GetString(kind == Of::Recent ? "CHAT_RECENTLY" : "CHAT_FRIEND"));
  ui["Num"].Text(Format("([color=#990000]{0}[/color]/{1})", partners.size(), limit));
  ui["itemlist"].VirtualRows(
      partners.size(),
      [=](int index, Node row) { FillChatPlayerItem(row, *partners[index], kind == Of::Friends, chosen); },
      [](int) { return "ui://ChatWindow/ChatPlayerItem"; });

  // One who is in both lists is marked only in that in which they were chosen.
  const ServerChatData& chat = Mirror<ServerChatData>();
  const auto partner = std::ranges::find(partners, chat.CurPrivateGuid, &IPlayerInfo::guid);
  const bool chosenHere = partner != partners.end() && chat.GurPrivateIsFriend == (kind == Of::Friends);
  ui["itemlist"].Index(chosenHere ? static_cast<int>(partner - partners.begin()) : -1);
  Arrange();
}

void ChatPlayerList::Unfold() {
  ui["foldBtn"].Select(true);
  Arrange();
}

void ChatPlayerList::Arrange() {
  constexpr float foldBtnHeight = 50, childHeight = 91, maxListHeight = 575, room = maxListHeight - 2 * foldBtnHeight;
  const Node rows = ui.Page("foldState", isFold() ? "fold" : "unfold")["itemlist"];
  const float height = isFold() ? 0 : isLower_ ? room - takenAbove_ : std::min(childHeight * rows.Count(), room);
  rows.Size({rows.Size().x, height});
  if (!NextList) return;
  NextList->isLower_ = true;
  NextList->takenAbove_ = height;
  NextList->ui.Position(ui.Position() + Vec2{0, foldBtnHeight + height});
  NextList->Arrange();
}

}  // namespace vextor
