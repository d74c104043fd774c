#include "game/pvp/PvpMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<RoomMatchType>{RMT_RANKING};

template <>
constexpr std::array farValues<RoomMode>{MODE_KOF};

MessageFamily PvpMessages() {
  return Family<MatchPoolType, MatchState, RoomMatchType, RoomMode, MatchingInfo, MatchInfoList,
                GameMessage_CGRequestMatchingInfo, GameMessage_GCRequestMatchingInfoRET, GameMessage_CGRequestNewSeason,
                GameMessage_GCRequestNewSeasonRET, GameMessage_CGConfirmNewSeason, GameMessage_GCConfirmNewSeasonRET,
                GameMessage_CGJoinMatching, GameMessage_GCJoinMatchingRET, GameMessage_CGLeaveMatching,
                GameMessage_GCLeaveMatchingRET, GameMessage_CGMatchingRET, GameMessage_GCMatchingRET,
                GameMessage_CGFightMatching, GameMessage_GCFightMatchingRET, GameMessage_CGFightMatchingCancel,
                GameMessage_GCFightMatchingCancelRET, GameMessage_CGPVPFightResult, GameMessage_GCPVPFightResultRET,
                GameMessage_CGPVPGetRecord, PVPHeroRecord, PVPFight, PVPRecord, PVPRecordList,
                GameMessage_GCPVPGetRecordRET>();
}

}  // namespace vextor
