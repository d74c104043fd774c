// Missions, and the chests that their activity points open.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/mission/MissionEnums.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// The player's progress in a mission.
struct missionTinyInfo {
  Required<1, int32_t> id;            // a row of the mission table
  Repeated<2, int64_t> parameters;    // the first counts towards the row's target
  Optional<3, int32_t> status;        // missionstate
  Optional<4, int32_t> dynamicparam;  // not 0: fills in its guide text
  Undeclared undeclared;
};

/// One chest.
struct activeBoxInfo {
  Required<1, int32_t> id;      // a row of the active-box table
  Optional<2, int32_t> status;  // activeBoxState
  Undeclared undeclared;
};

/// Asks for all missions and chests.
struct GameMessage_CGMissionData {
  static constexpr GameMessageDefine messageId{1583};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

/// All missions and chests.
struct GameMessage_GCMissionDataRET {
  static constexpr GameMessageDefine messageId{1584};
  Required<1, int32_t> result;
  Repeated<2, activeBoxInfo> boxopen;
  Repeated<3, missionTinyInfo> missionInfo;
  Undeclared undeclared;
};

/// Never sent: progress comes unasked.
struct GameMessage_CGPushMissionData {
  static constexpr GameMessageDefine messageId{1587};
  Required<1, int32_t> result;
  Undeclared undeclared;
};

/// Missions that have changed or are new.
struct GameMessage_GCPushMissionDataRET {
  static constexpr GameMessageDefine messageId{1588};
  Repeated<1, missionTinyInfo> missionInfo;
  Undeclared undeclared;
};

/// Claims a completed mission.
struct GameMessage_CGCommitMission {
  static constexpr GameMessageDefine messageId{1585};
  Required<1, int32_t> missionid;
  Undeclared undeclared;
};

/// The mission's reward.
struct GameMessage_GCCommitMissionRET {
  static constexpr GameMessageDefine messageId{1586};
  Required<1, int32_t> result;
  Required<2, int32_t> missionid;
  Repeated<3, int32_t> parameter;
  Optional<4, rewardsdata> rewards;
  Optional<5, int32_t> mailid;         // not 0: the rewards come by mail instead
  Optional<6, int32_t> missionpoint;   // activity points gained
  Repeated<7, activeBoxInfo> boxopen;  // chests that changed with them
  Optional<8, HeroAttrInfo> heroattrinfo;
  Undeclared undeclared;
};

/// Never sent: changed chests come unasked.
struct GameMessage_CGActiveBoxInfoPush {
  static constexpr GameMessageDefine messageId{1791};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Chests that have changed.
struct GameMessage_GCActiveBoxInfoPush {
  static constexpr GameMessageDefine messageId{1792};
  Optional<1, int32_t> token_3;
  Repeated<2, activeBoxInfo> boxes;
  Undeclared undeclared;
};

/// Opens a chest.
struct GameMessage_CGOpenMissionBox {
  static constexpr GameMessageDefine messageId{1589};
  Required<1, int32_t> boxindex;  // its id, not its place
  Undeclared undeclared;
};

/// What the chest held.
struct GameMessage_GCOpenMissionBoxRET {
  static constexpr GameMessageDefine messageId{1590};
  Required<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Required<3, int32_t> boxindex;
  Undeclared undeclared;
};

MessageFamily MissionMessages();

}  // namespace vextor
