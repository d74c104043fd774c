#include "game/mission/MissionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily MissionMessages() {
  return Family<MissionTypes, MissionSubType, missionstate, activeBoxState, ActivityMissionRefresh, missionTinyInfo,
                activeBoxInfo, GameMessage_CGMissionData, GameMessage_GCMissionDataRET, GameMessage_CGPushMissionData,
                GameMessage_GCPushMissionDataRET, GameMessage_CGCommitMission, GameMessage_GCCommitMissionRET,
                GameMessage_CGActiveBoxInfoPush, GameMessage_GCActiveBoxInfoPush, GameMessage_CGOpenMissionBox,
                GameMessage_GCOpenMissionBoxRET>();
}

}  // namespace vextor
