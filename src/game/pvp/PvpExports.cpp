/*
 * Opens real-time battles to scripts. ExportPvp is the entry: it exports the helpers and records,
 * then the main data, invitations and duels of ServerPVPData, and leaves the search, the choice of
 * heroes and the current match to ExportMatch. Both add to the export of the same class. Lambdas
 * adapt what scripts cannot use as it stands, such as free functions, fields of the current match
 * and checks that return a reason instead of a yes or no.
 */
#include "game/pvp/PvpExports.h"

#include "framework/script/MessageRecords.h"
#include "game/battle/BattleExits.h"
#include "game/common/ShownLine.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderQueries.h"
#include "game/player/MirrorExports.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PVPFunctionState.h"
#include "game/pvp/PVPPlayerHeadData.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/ServerPVPData.h"

namespace vextor {
namespace {

/// Below 0 when `a` comes first.
int SortHeroList(const NormalHero& a, const NormalHero& b) {
  // Compares stars first, then colour quality, level and config id, each only when those before it
  // are equal. A hero without heroMain counts as quality 0.
  const auto rank = [](const NormalHero& hero) {
    return std::tuple(hero.GetStar(), hero.heroMain ? hero.heroMain->colorQuality : 0, hero.GetLevel(),
                      hero.GetConfigId());
  };
  // The higher rank comes first: with 5 stars for a and 4 for b, this is 0 - 1 = -1. Equal ranks
  // give 0.
  return (rank(a) < rank(b)) - (rank(b) < rank(a));
}

// Much of the current match is offered twice, as a property and as a function, such as roomGuid
// and GetRoomGuid, so a change to one must be made to the other too. These lambdas call
// CurrentMatch() on every read, so that a script sees the match as it is at that moment.
void ExportMatch(Client& client) {
  using Pvp = ServerPVPData;
  client.Export<Pvp>()
      .Members<&Pvp::SendFightMatching, &Pvp::SendLeaveMatching, &Pvp::OnFightMatching, &Pvp::OnFightMatchingCancel,
               &Pvp::OnGCMatchingRET, &Pvp::SelectBattleHero, &Pvp::SendAllSelectHero, &Pvp::SendSelectBattleHeroReady,
               &Pvp::OnRCUpdateSelectHeroInfo, &Pvp::OnRCPVPShowHeroRET, &Pvp::OnOnGCReEnterSelectHeroRET,
               &Pvp::GetRemainSecs, &Pvp::GetNormalHeroList, &Pvp::isInviting, &Pvp::lastFriendBattleTime>()
      .Property("inviteList", [](const Pvp& pvp) { return pvp.inviteList; })
      .Property("matchEndTime", [](const Pvp& pvp) { return pvp.CurrentMatch().endTime; })
      .Property("roomGuid", [](const Pvp& pvp) { return pvp.CurrentMatch().roomGuid; })
      .Property("roomServerid", [](const Pvp& pvp) { return pvp.CurrentMatch().roomServerId; })
      .Property("isFriendBattle", [](const Pvp& pvp) { return pvp.CurrentMatch().isFriendBattle; })
      .Property("selfPlayerInfo", [](const Pvp& pvp) { return pvp.CurrentMatch().self; })
      .Property("enemyPlayerInfo", [](const Pvp& pvp) { return pvp.CurrentMatch().enemy; })
      .Property("selfTeamDetail", [](const Pvp& pvp) { return pvp.CurrentMatch().selfTeam; })
      .Property("selfStatus", [](const Pvp& pvp) { return pvp.CurrentMatch().selfReady; })
      .Property("enemyStatus", [](const Pvp& pvp) { return pvp.CurrentMatch().enemyReady; })
      .Property("friendCompareEndTime", &Pvp::GetFriendEndTime)
      .Property("mainData", &Pvp::GetMainData)
      .Property("matchInfo", &Pvp::GetMatchingInfo)
      .Property("recordList", &Pvp::GetRecordData)
      .Function("OnMainCityWindowShow", [](Pvp& pvp, LuaValue /*args*/) { pvp.TryShowNextPKInvite(); })
      .Function("SortHeroList", [](Pvp&, const NormalHero& a, const NormalHero& b) { return SortHeroList(a, b); })
      .Function("OnRCSelectBattleHeroReadyRET",
                [](Pvp& pvp, LuaValue /*reply*/) { pvp.OnRCSelectBattleHeroReadyRET(); })
      .Function("GetMainLeader", [](Pvp&) { return GetMainLeaderHero(); })
      .Function("GetRoomGuid", [](Pvp& pvp) { return pvp.CurrentMatch().roomGuid; })
      .Function("GetRoomServerId", [](Pvp& pvp) { return pvp.CurrentMatch().roomServerId; })
      .Function("IsFriendBattle", [](Pvp& pvp) { return pvp.CurrentMatch().isFriendBattle; })
      .Function("GetSelfPlayerInfo", [](Pvp& pvp) { return pvp.CurrentMatch().self; })
      .Function("GetEnemyPlayerInfo", [](Pvp& pvp) { return pvp.CurrentMatch().enemy; })
      .Function("GetSelfReadyStatus", [](Pvp& pvp) { return pvp.CurrentMatch().selfReady; })
      .Function("GetEnemyReadyStatus", [](Pvp& pvp) { return pvp.CurrentMatch().enemyReady; })
      .Function("GetSelfTeamDetailInfo", [](Pvp& pvp) { return pvp.CurrentMatch().selfTeam; })
      .Function("GetEnemyTeamDetailInfo", [](Pvp& pvp) {
        // The enemy may be absent, and its team too, so both are tested before the team is
        // dereferenced. Scripts then get null.
        const auto& enemy = pvp.CurrentMatch().enemy;
        return enemy && enemy->team_detail.Has() ? &*enemy->team_detail : nullptr;
      });
}

}  // namespace

// Called at the end of AddPvp. The names given here are what scripts call, so renaming one breaks
// them without an error from the compiler.
void ExportPvp(Client& client) {
  using Pvp = ServerPVPData;
  // These two are free functions, not methods of ServerPVPData, so they are exported apart from
  // the members below.
  ExportOnMirror<SendMsgInvitePVP, SendMsgReplyInvitePVP>(client);
  ExportRecord<ServerPVPData>(client, "PvpData");
  client.Export<PVPBattleEndArg>();
  client.Export<PVPFunctionState>().Values<PVPFunctionState::Balance>();
  // A script constructs an empty object and fills it with Init. The base must be named, because
  // IconPlayerHead's Init below takes an IPlayerInfo.
  client.Export<PVPPlayerHeadData>().Members<&PVPPlayerHeadData::Init>().Base<IPlayerInfo>().Constructor<>();
  // The node is first seen as an IconPlayerHead, so a script needs only the node and the player's
  // data.
  client.Export("IconPlayerHead").Function("Init", [](const Node& node, const IPlayerInfo& player) {
    node.As<IconPlayerHead>().Init(player);
  });
  client.Export<UITool>().Function("ShownLine", [](std::string_view text) { return ShownLine(text); });
  // The WhyNo and WhyNot methods give the reason against something, and Refused makes a bool of
  // it. The negation turns that into what the script's question asks: a reason that refuses gives
  // false, none gives true. Where a script passes show, it is handed on to Refused, while
  // CheckFriendBattleCD relies on the default.
  client.Export<Pvp>()
      .Members<&Pvp::ClearData, &Pvp::SendGetPVPMainData, &Pvp::SendGetPVPRecord, &Pvp::SendConfirmNewSeason,
               &Pvp::OnGetPVPInfo, &Pvp::OnGetNewSeason, &Pvp::OnGetPVPRecord, &Pvp::GetMainData, &Pvp::GetMatchingInfo,
               &Pvp::GetRecordData, &Pvp::GetServerStartDays, &Pvp::GetPVPConstantForInt, &Pvp::GetPVPConstantForString,
               &Pvp::IsShowChooseAnim>()
      .Function("GetPVPFunctionState", [](Pvp&) { return GetPVPFunctionState(); })
      .Function("GetPVCFunctionState", [](Pvp&) { return GetPVCFunctionState(); })
      .Function("GetPVPOpenTime", [](Pvp&, int index) { return GetPVPOpenTime(index); })
      .Function("isCanBeInvited", [](Pvp& pvp, bool show) { return !Refused(pvp.WhyNotChallenged(), show); })
      .Function("IsCanInvite", [](Pvp& pvp, bool show) { return !Refused(pvp.WhyNoChallenge(), show); })
      .Function("IsCouldBeInvitedPK",
                [](Pvp&, int status, bool show) { return !Refused(Pvp::WhyNoChallengeTo(status), show); })
      .Function("CheckFriendBattleCD", [](Pvp& pvp) { return !Refused(pvp.WhyNoChallengeYet()); })
      .Members<&Pvp::SendFriendPVPInvite, &Pvp::SendFriendPVPAgree, &Pvp::SendFriendPVPCancel,
               &Pvp::OnGCFriendPVPInviteRET, &Pvp::OnGCFriendPVPAgreeRET, &Pvp::OnGCFriendPVPCancelRET,
               &Pvp::OnGCFriendPVPRoomRET, &Pvp::OnGCFriendPVPFightRseultRET, &Pvp::GetFriendEndTime,
               &Pvp::TryShowNextPKInvite, &Pvp::ClearInvite>();
  ExportMatch(client);
  // The script's name need not match the type's: GCFetchPVPFightResultRET stands for the id of
  // GameMessage_GCPVPFightResultRET.
  NameMessageRecords(client, {{"GCInvitePVPFightResultRET", GameMessage_GCInvitePVPFightResultRET::messageId},
                              {"GCFetchPVPFightResultRET", GameMessage_GCPVPFightResultRET::messageId}});
}

}  // namespace vextor
