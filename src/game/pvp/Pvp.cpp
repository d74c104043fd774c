// What real-time battles add to the client.
#include "engine/LogSystem.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/network/Questions.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/common/ParamJump.h"
#include "game/common/ShownLine.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpExports.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/PvpTables.h"
#include "game/pvp/ServerPVPData.h"
#include "game/pvp/ui/PVPBattleEndWindow.h"
#include "game/pvp/ui/PVPLoadingWindow.h"
#include "game/room/RefusedResult.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomHandlers.h"
#include "game/room/RoomWay.h"
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

/// The player is asked, except in a battle or the shooter.
void OnBeInvitePVPRet(const GameMessage_GCBeInvitePVPRET& push) {
  // Builds the callback for one answer. The inviter's guid is copied because the callback may run
  // long after the push is gone. The inviter leaves askedBy as the reply is sent, so nothing has
  // to wait for the server's reply.
  const auto answer = [inviter = *push.sourceguid](int reply) {
    return [=] {
      Mirror<ServerPVPData>().askedBy.erase(inviter);
      SendMsgReplyInvitePVP(inviter, reply);
    };
  };
  // The numbers are those of GameMessage_CGReplyInvitePVP: 0 accepts, 1 refuses.
  const auto accept = answer(0), decline = answer(1);
  // Declines at once without asking. The inviter has not been added to askedBy by this push yet,
  // so there is nothing left to clean up afterwards.
  if (RoomWay::Now() == RoomWay::Phase::Away) return decline();
  // Noted before the question is put, since whichever callback runs takes the inviter out again.
  Mirror<ServerPVPData>().askedBy.insert(*push.sourceguid);
  Mirror<ServerPVPData>().questions.Ask(
      LocalizedDataTool::GetStringWithFormat("FRIEND_INVITE_PK", ShownLine(push.playerinfo->friendname)), accept,
      decline, decline);
}

/// The mode switch clears all windows, so the line-ups are shown just after it has begun.
struct LineupsWhileLoading {
  // Members are destroyed in reverse order, so the subscription goes before the lifetime that its
  // handler uses. Keep life declared first.
  Lifetime life;
  Subscription switching = RegisterEvent(MessageDefine::TransmitMod, [this](const EventModTransmitArgs& request) {
    // Drops line-ups still waiting from an earlier switch, also when the new mode is not
    // Battle_PVP.
    life.End();
    if (request.type == ModType::Battle_PVP) life.After(0, PVPLoadingWindow::Open);
  });
};

// Hands a reply to a method of ServerPVPData. The mirror is looked up when the reply arrives, not
// when the handler is registered, so the handler holds no reference to an old one.
template <class Reply>
void ToMirror(Client& client, auto operation) {
  client.On<Reply>([operation](const Reply& reply) { std::invoke(operation, Mirror<ServerPVPData>(), reply); });
}

/// These end a wait whatever their result.
template <class Reply>
void ToMirrorAfterError(Client& client, auto operation) {
  client.OnAnyResult<Reply>([operation](const Reply& reply) {
    // The error is shown first, but the mirror still gets the reply, and so its methods must cope
    // with a result other than 0.
    if (reply.result != 0) ShowError(reply.result);
    std::invoke(operation, Mirror<ServerPVPData>(), reply);
  });
}

// Only a verdict with result 0 is posted as an event. Any other goes to OnResultRefused for
// Battle_PVP and is then logged.
void GCInvitePVPFightResultRET(const GameMessage_GCInvitePVPFightResultRET& verdict) {
  if (verdict.result == 0) return PostEvent(MessageDefine::OnInvitePVPFightResult, verdict);
  OnResultRefused(ModType::Battle_PVP, verdict.result);
  LogSystem::Error("error_Msg {0} after an invited match", verdict.result);
}

void GCFetchPVPFightResultRET(const GameMessage_GCPVPFightResultRET& verdict) {
  const BattleRoom* battle = BattleRoom::Find();
  // A verdict on another room is dropped, and both the guid and the server must match. This comes
  // before the look at the result, so that an error about another room does not disturb the
  // running battle. With no battle at all, the verdict is let through.
  if (battle && (battle->roomGuid != verdict.roomGuid || battle->roomServerId != verdict.roomServerId)) return;
  if (verdict.result == 0) return PostEvent(MessageDefine::OnFetchPVPFightResult, verdict);
  OnResultRefused(ModType::Battle_PVP, verdict.result);
}

// Unlike the other two verdicts, a good one goes to the mirror, not straight out as an event.
void OnGCFriendPVPResultRET(const GameMessage_GCFriendPVPResultRET& verdict) {
  if (verdict.result == 0) return Mirror<ServerPVPData>().OnGCFriendPVPFightRseultRET(verdict);
  OnResultRefused(ModType::Battle_PVP, verdict.result);
}

void ToRealTimeMatches(const Jump&) {
  // Goes to PVPChooseWindow first, so that PVPMainWindow is the last page gone to.
  Windows().GoToPage(WindowPage::PVPChooseWindow);
  Windows().GoToPage(WindowPage::PVPMainWindow);
}

// Covers ranked matching, the choice of heroes and duels with friends. Plain invitations are
// handled in AddPvp.
void AddMatchHandlers(Client& client) {
  using Pvp = ServerPVPData;
  ToMirror<GameMessage_GCRequestMatchingInfoRET>(client, &Pvp::OnGetPVPInfo);
  ToMirror<GameMessage_GCPVPGetRecordRET>(client, &Pvp::OnGetPVPRecord);
  ToMirror<GameMessage_GCRequestNewSeasonRET>(client, &Pvp::OnGetNewSeason);
  // There is nothing to do for this reply, whatever its result.
  client.OnAnyResult<GameMessage_GCConfirmNewSeasonRET>([] {});

  ToMirror<GameMessage_GCFightMatchingRET>(client, &Pvp::OnFightMatching);
  // The mirror's method takes no reply, so the cancellation is handled alike for every result.
  client.OnAnyResult<GameMessage_GCFightMatchingCancelRET>([] { Mirror<ServerPVPData>().OnFightMatchingCancel(); });
  ToMirror<GameMessage_GCMatchingRET>(client, &Pvp::OnGCMatchingRET);
  // The event is posted before the mirror takes the push.
  client.On<GameMessage_RCUpdateSelectHeroInfoRET>([](auto& push) {
    PostEvent(MessageDefine::OnUpdateSelectHeroInfo, push);
    Mirror<ServerPVPData>().OnRCUpdateSelectHeroInfo(push);
  });
  client.On<GameMessage_GCReEnterSelectHeroRET>([](auto& push) {
    // This message serves several room types. Only ROOMTYPE_PVP belongs to the mirror here, and
    // the rest go to ReturnToHeroChoice.
    if (push.roomType == ROOMTYPE_PVP) return Mirror<ServerPVPData>().OnOnGCReEnterSelectHeroRET(push);
    ReturnToHeroChoice(push);
  });
  client.On<GameMessage_RCSelectBattleHeroReadyRET>([] { Mirror<ServerPVPData>().OnRCSelectBattleHeroReadyRET(); });
  ToMirror<GameMessage_RCPVPShowHeroRET>(client, &Pvp::OnRCPVPShowHeroRET);
  // Registered for any result, as the handler itself must see the refused verdicts to pass them to
  // OnResultRefused.
  client.OnAnyResult<GameMessage_GCPVPFightResultRET>(GCFetchPVPFightResultRET);

  ToMirror<GameMessage_GCFriendPVPInviteRET>(client, &Pvp::OnGCFriendPVPInviteRET);
  ToMirrorAfterError<GameMessage_GCFriendPVPAgreeRET>(client, &Pvp::OnGCFriendPVPAgreeRET);
  ToMirrorAfterError<GameMessage_GCFriendPVPCancelRET>(client, &Pvp::OnGCFriendPVPCancelRET);
  ToMirror<GameMessage_GCFriendPVPRoomRET>(client, &Pvp::OnGCFriendPVPRoomRET);
  client.OnAnyResult<GameMessage_GCFriendPVPResultRET>(OnGCFriendPVPResultRET);
}

}  // namespace

// Registers with the client all that real-time battles need: the table, the messages, the mirror,
// the handlers, the windows, the jumps and the exports to scripts.
void AddPvp(Client& client) {
  client.Table<PVPDataSet>();

  client.Messages(PvpMessages());
  client.Messages(DuelMessages());
  AskAgain<GameMessage_CGRequestMatchingInfo, GameMessage_CGPVPGetRecord>(client);
  AskAgain<GameMessage_CGFightMatchingCancel>(client);  // who no longer searches can say so twice
  KeepPerRole<ServerPVPData>(client);

  client.On<GameMessage_GCInvitePVPRET>([] { Windows().ShowPopWarningByIndex("FRIEND_INVITE_PK_SEND"); });
  client.On<GameMessage_GCBeInvitePVPRET>(OnBeInvitePVPRet);
  // Nothing is left to do, as the inviter left askedBy when the answer was sent.
  client.On<GameMessage_GCReplyInvitePVPRET>();
  ToMirror<GameMessage_GCInvitePVPStartFightRET>(client, &ServerPVPData::OnInvitePVPStartFight);
  client.OnAnyResult<GameMessage_GCInvitePVPFightResultRET>(GCInvitePVPFightResultRET);
  AddMatchHandlers(client);

  AddLuaWindow(client, WindowPage::PVPMainWindow);
  AddLuaWindow(client, WindowPage::PVPChooseHeroWindow);
  AddLuaWindow(client, WindowPage::PVPChooseWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPSearchWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPLevelPromoteWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPRecordWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPDuanWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPFriendInviteWindow);
  AddLuaWindow(client, EnforceWindowPage::PVPInviteAgreeWindow);
  // The one page registered here with a C++ class. Those above are scripted windows.
  client.Popup(EnforceWindowPage::PVPBattleEndWindow, Make<PVPBattleEndWindow>);

  // "PVP" alone leads to PVPChooseWindow. With "PVP Main" the jump goes on from there to
  // PVPMainWindow.
  AddJumps(client, {{"PVP", {}, ToPage(WindowPage::PVPChooseWindow), LockOf(WindowPage::PVPChooseWindow)},
                    {"PVP", "PVP Main", ToRealTimeMatches}});
  client.Manager<LineupsWhileLoading>(Phase::PostInitOther);

  ExportPvp(client);
}

}  // namespace vextor
