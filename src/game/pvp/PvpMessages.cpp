/*
 * Gathers the enums, records and messages of ranked matching into one family, which AddPvp
 * registers with the client, and lists the enum values that lie far from the others.
 */
#include "game/pvp/PvpMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

// MODE_NONE is -1 but MODE_KOF is 2001, so the large value is named apart.
template <>
constexpr std::array farValues<RoomMode>{MODE_KOF};

template <>
constexpr std::array farValues<RoomMatchType>{RMT_RANKING};

// MatchPoolType and MatchState have no far values listed, as theirs run only from -1 to 3 and from
// 0 to 9.
MessageFamily PvpMessages() {
  return Family<RoomMode, RoomMatchType, MatchPoolType, MatchState, MatchingInfo, MatchInfoList,
                GameMessage_CGRequestMatchingInfo, GameMessage_GCRequestMatchingInfoRET, GameMessage_CGFightMatching,
                GameMessage_GCFightMatchingRET, GameMessage_CGFightMatchingCancel, GameMessage_GCFightMatchingCancelRET,
                GameMessage_CGMatchingRET, GameMessage_GCMatchingRET, GameMessage_CGPVPFightResult,
                GameMessage_GCPVPFightResultRET, GameMessage_CGRequestNewSeason, GameMessage_GCRequestNewSeasonRET,
                GameMessage_CGConfirmNewSeason, GameMessage_GCConfirmNewSeasonRET, PVPHeroRecord, PVPFight, PVPRecord,
                PVPRecordList, GameMessage_CGPVPGetRecord, GameMessage_GCPVPGetRecordRET, GameMessage_CGJoinMatching,
                GameMessage_GCJoinMatchingRET, GameMessage_CGLeaveMatching, GameMessage_GCLeaveMatchingRET>();
}

}  // namespace vextor
