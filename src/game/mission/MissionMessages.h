// The messages of mission.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/mission/MissionEnums.h"

namespace vextor {

struct GameMessage_CGMissionData {
  static constexpr GameMessageDefine messageId{1583};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

struct activeBoxInfo {
  Required<1, int32_t> id;
  Optional<2, int32_t> status;
  Undeclared undeclared;
};

struct missionTinyInfo {
  Required<1, int32_t> id;
  Repeated<2, int64_t> parameters;
  Optional<3, int32_t> status;
  Optional<4, int32_t> dynamicparam;
  Undeclared undeclared;
};

struct GameMessage_GCMissionDataRET {
  static constexpr GameMessageDefine messageId{1584};
  Required<1, int32_t> result;
  Repeated<2, activeBoxInfo> boxopen;
  Repeated<3, missionTinyInfo> missionInfo;
  Undeclared undeclared;
};

struct GameMessage_CGCommitMission {
  static constexpr GameMessageDefine messageId{1585};
  Required<1, int32_t> missionid;
  Undeclared undeclared;
};

struct GameMessage_GCCommitMissionRET {
  static constexpr GameMessageDefine messageId{1586};
  Required<1, int32_t> result;
  Required<2, int32_t> missionid;
  Repeated<3, int32_t> parameter;
  Optional<4, rewardsdata> rewards;
  Optional<5, int32_t> mailid;
  Optional<6, int32_t> missionpoint;
  Repeated<7, activeBoxInfo> boxopen;
  Optional<8, HeroAttrInfo> heroattrinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPushMissionData {
  static constexpr GameMessageDefine messageId{1587};
  Required<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_GCPushMissionDataRET {
  static constexpr GameMessageDefine messageId{1588};
  Repeated<1, missionTinyInfo> missionInfo;
  Undeclared undeclared;
};

struct GameMessage_CGOpenMissionBox {
  static constexpr GameMessageDefine messageId{1589};
  Required<1, int32_t> boxindex;
  Undeclared undeclared;
};

struct GameMessage_GCOpenMissionBoxRET {
  static constexpr GameMessageDefine messageId{1590};
  Required<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Required<3, int32_t> boxindex;
  Undeclared undeclared;
};

struct GameMessage_CGActiveBoxInfoPush {
  static constexpr GameMessageDefine messageId{1791};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCActiveBoxInfoPush {
  static constexpr GameMessageDefine messageId{1792};
  Optional<1, int32_t> token_3;
  Repeated<2, activeBoxInfo> boxes;
  Undeclared undeclared;
};

MessageFamily MissionMessages();

}  // namespace vextor
