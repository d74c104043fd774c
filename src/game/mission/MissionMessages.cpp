#include "game/mission/MissionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily MissionMessages() {
  return Family<activeBoxState, ActivityMissionRefresh, missionstate, MissionSubType, MissionTypes,
                GameMessage_CGMissionData, activeBoxInfo, missionTinyInfo, GameMessage_GCMissionDataRET,
                GameMessage_CGCommitMission, GameMessage_GCCommitMissionRET, GameMessage_CGPushMissionData,
                GameMessage_GCPushMissionDataRET, GameMessage_CGOpenMissionBox, GameMessage_GCOpenMissionBoxRET,
                GameMessage_CGActiveBoxInfoPush, GameMessage_GCActiveBoxInfoPush>();
}

}  // namespace vextor
