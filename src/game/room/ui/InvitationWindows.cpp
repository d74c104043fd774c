#include "game/room/ui/InvitationWindows.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ShownLine.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/room/RoomCatalogue.h"
#include "game/room/RoomRequests.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

void SetInviteeStatus(const Node& row, int status, InvitaState state) {
  enum { Invitable, Invited, Offline, Busy };
  const auto text = [](std::string_view key) { return LocalizedDataTool::GetString(key); };
  const bool online = status == PLAYER_ONLINE;
  row.Page("state", online                     ? (state == InvitaState::Normal ? Invitable : Invited)
                    : status == PLAYER_OFFLINE ? Offline
                                               : Busy);
  row["stateonline"].Text(
      !online ? "" : text(state == InvitaState::Rejected ? "PLAYER STATUS_REFUSE" : "PLAYER STATUS_ONLINE"));
  row["state"].Text(status == PLAYER_OFFLINE    ? text("PLAYER STATUS_OFFLINE")
                    : status == PLAYER_FIGHTING ? text("PLAYER STATUS_INPLAY")
                    : status == PLAYER_IN_ROOM  ? text("PLAYER STATUS_INROOM")
                                                : "");
}

/// While it lasts, no further invitation of that player is shown.
struct PendingInvitation {
  ~PendingInvitation() { Mirror<ServerPreRoomList>().RemoveIntiveList(inviter); }

  int64_t inviter;
};

}  // namespace

void PreRoomInvitationWindow::OnInit() {
  Content("PreRoom", "PreRoomInvitationWindow");
  ui.OnPage("type", [this] { SelectPage(); });
  ui["refreshButton"].Click([this] { AskForList(); });
  ui["closeButton"].Click([this] { Close(); });

  Listen(MessageDefine::OnAskFriendInfoRet, [this] { OnListArrived(Friends); });
  Listen(MessageDefine::OnAskGuildMemberListRET, [this] { OnListArrived(Guild); });
  Listen(MessageDefine::OnPreRoomRefreshRecentList, [this] { OnListArrived(Recent); });
  Listen(MessageDefine::OnPreRoomRejectRefreshRET, [this](const PreRoomRejectRefreshArgs& news) {
    if (news.type == InvitaState::Rejected) rejectList_.insert(news.guid);
    ui["playerList"].Redraw();
  });
  Listen(MessageDefine::OnPreRoomReplyInviteRET, [this] { Close(); });
}

void PreRoomInvitationWindow::SelectPage() {
  ui["playerList"].Clear().ScrollTo(0);
  ui["noPlayer"].Hide();
  AskForList();
}

void PreRoomInvitationWindow::AskForList() {
  switch (ui.Page("type")) {
    case Guild:
      if (Mirror<ServerGuildData>().myGuildInfo) return SendMsgAskGuildMemberList();
      return ShowCandidates({});
    case Recent: return SendMsgAskRecentFriendInfo();
    default: return SendMsgAskFriendInfo();
  }
}

void PreRoomInvitationWindow::OnListArrived(Page page) {
  if (page != ui.Page("type")) return;
  std::vector<Candidate> candidates;
  if (page == Guild) {
    for (const guildmemberInfo& member : Mirror<ServerGuildData>().mMemberlist) {
      if (Mirror().IsSelf(member.guid)) continue;
      candidates.push_back({{.guid = *member.guid,
                             .friendname = *member.name,
                             .level = *member.level,
                             .status = *member.status,
                             .portrait = *member.portrait,
                             .portraitframe = *member.portraitframe}});
    }
  } else {
    for (const FriendPtr& player :
         page == Friends ? Mirror<ServerFriendList>().friendList : Mirror<ServerRecentFriendList>().recentList)
      candidates.push_back({player->info, player});
  }
  ShowCandidates(std::move(candidates));
}

void PreRoomInvitationWindow::ShowCandidates(std::vector<Candidate> candidates) {
  inviteList_.clear();
  rejectList_.clear();
  ui["noPlayer"].Show(candidates.empty());
  ui["playerList"].VirtualRows(candidates.size(),
                               [this, candidates](int index, Node row) { DrawCandidate(row, candidates[index]); });
}

void PreRoomInvitationWindow::DrawCandidate(const Node& row, const Candidate& candidate) {
  const int64_t guid = candidate.card.guid;
  auto& head = row["playerInfo"].As<IconPlayerHead>();
  if (candidate.known) {
    head.Init(*candidate.known);
  } else {
    head.Init(candidate.card);
  }
  row["playerName"].Text(ShownLine(candidate.card.friendname));
  SetInviteeStatus(row, candidate.card.status, StateOf(guid));
  row["inviteButton"].Click([this, guid] {
    SendMsgPreRoomInvitePlayer(guid);
    inviteList_.insert(guid);
    ui["playerList"].Redraw();
  });
}

InvitaState PreRoomInvitationWindow::StateOf(int64_t guid) const {
  if (!inviteList_.contains(guid)) return InvitaState::Normal;
  return rejectList_.contains(guid) ? InvitaState::Rejected : InvitaState::Invited;
}

// Being invited

void ReceivePreRoomInvitationWindow::OnInit() {
  Content("PreRoom", "ReceivePreRoomInvitationWindow");
  ui["agreeButton"].Click([this] { Answer(Invite_Reply_Agree); });
  ui["refuseButton"].Click([this] {
    if (ui["checkButton"].Selected()) Mirror<ServerPreRoomList>().AddRefuseList(args.msg.playerguid);
    Answer(Invite_Reply_Reject);
  });
  Listen(MessageDefine::OnPreRoomReplyInviteRET, [this] {
    if (answered_) Close();
  });
}

void ReceivePreRoomInvitationWindow::Refresh() {
  answered_ = false;
  const GameMessage_GCPreRoomBeInvitedRET& invitation = args.msg;
  const RoomRows rows(invitation.preroomdataid);
  ui["player"].Touchable(false).As<IconPlayerHead>().Init(invitation.portrait, invitation.playerlevel,
                                                          invitation.portraitframe);
  ui["playerName"].Text(ShownLine(invitation.playername));
  ui["playName"].Text(NameOfInstance(rows.indexData));
  ui["playDifficulty"].Text(NameOfDifficulty(rows.roomData));
  ui["checkButton"].Select(false);
  whileOpen.Run(AwaitAnswer());
}

void ReceivePreRoomInvitationWindow::Answer(InviteReply reply) {
  answered_ = true;
  SendMsgPreRoomReplyInvite(args.msg.preroomid, reply, args.msg.playerguid, args.msg.preroomdataid);
}

/// It ends with the popup, however that is closed.
Routine ReceivePreRoomInvitationWindow::AwaitAnswer() {
  const PendingInvitation pending{args.msg.playerguid};
  const double deadline = Time::Now(TimeBase::Real) + ConstantDataTool::GetFloatVal("team_invite_wait_time") - args.age;
  do {
    ui["countdown"].Text(static_cast<int>(deadline - Time::Now(TimeBase::Real)));
    co_await Seconds(0.1);
  } while (Time::Now(TimeBase::Real) < deadline);
  Close();
}

}  // namespace vextor
