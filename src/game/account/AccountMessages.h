// The messages of account.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/account/AccountEnums.h"
#include "game/player/PlayerRecords.h"

namespace vextor {

struct GameMessage_CGLogin {
  static constexpr GameMessageDefine messageId{1005};
  Optional<1, int64_t> verifycode;
  Optional<2, int64_t> accountguid;
  Optional<3, std::string> clientdataversion;
  Optional<4, std::string> device_info;
  Optional<5, bool> forceenter;
  Undeclared undeclared;
};

struct GameMessage_GCLoginRET {
  static constexpr GameMessageDefine messageId{1006};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Optional<3, int32_t> dataversion;
  Repeated<4, int32_t> newbiecomplete;
  Optional<5, int32_t> worldid;
  Repeated<6, int32_t> currency_exchange;
  Optional<7, int32_t> bBanSpeak;
  Optional<8, std::string> content;
  Optional<9, int64_t> unBanSpeakTime;
  Optional<10, int32_t> queuelength;
  Optional<11, int32_t> queuetime;
  Optional<12, int64_t> playerguid;
  Optional<13, std::string> danmu_uri;
  Undeclared undeclared;
};

struct GameMessage_CGCreateSummoner {
  static constexpr GameMessageDefine messageId{1007};
  Optional<1, int32_t> portrait;
  Optional<2, std::string> summonername;
  Undeclared undeclared;
};

struct GameMessage_GCCreateSummonerRET {
  static constexpr GameMessageDefine messageId{1008};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Undeclared undeclared;
};

struct GameMessage_CGLagTest {
  static constexpr GameMessageDefine messageId{1047};
  Optional<1, int64_t> time;
  Undeclared undeclared;
};

struct GameMessage_GCLagTestRET {
  static constexpr GameMessageDefine messageId{1048};
  Optional<1, int64_t> time;
  Undeclared undeclared;
};

struct GameMessage_CGReConnect {
  static constexpr GameMessageDefine messageId{1057};
  Optional<1, int64_t> verifycode;
  Optional<2, int64_t> accountguid;
  Optional<3, std::string> gameversion;
  Optional<4, std::string> device_info;
  Optional<5, int64_t> dataversion;
  Optional<6, int32_t> bundleversion;
  Optional<7, int32_t> accountType;
  Undeclared undeclared;
};

struct GameMessage_GCReConnectRET {
  static constexpr GameMessageDefine messageId{1058};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerdata;
  Optional<3, int32_t> worldid;
  Undeclared undeclared;
};

struct GameMessage_CGHeartBeat {
  static constexpr GameMessageDefine messageId{1127};
  Optional<1, int64_t> tick;
  Undeclared undeclared;
};

struct GameMessage_GCHeartBeatRET {
  static constexpr GameMessageDefine messageId{1128};
  Optional<1, int64_t> tick;
  Optional<2, int64_t> servertime;
  Undeclared undeclared;
};

struct GameMessage_CGDataVersion {
  static constexpr GameMessageDefine messageId{1201};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCDataVersioRET {
  static constexpr GameMessageDefine messageId{1202};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

struct GameMessage_CGNotification {
  static constexpr GameMessageDefine messageId{1221};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCNotificationRET {
  static constexpr GameMessageDefine messageId{1222};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Optional<3, int32_t> duration;
  Optional<4, int32_t> repeatTimes;
  Optional<5, int32_t> single;
  Undeclared undeclared;
};

struct GameMessage_CGMaintenance {
  static constexpr GameMessageDefine messageId{1223};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCMaintenanceRET {
  static constexpr GameMessageDefine messageId{1224};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Undeclared undeclared;
};

struct GameMessage_CGReqAnnouncement {
  static constexpr GameMessageDefine messageId{1739};
  Required<1, int32_t> version;
  Undeclared undeclared;
};

struct AnnouncementData {
  Required<1, int32_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> display;
  Optional<4, int32_t> type;
  Optional<5, std::string> desc;
  Optional<6, int32_t> tag;
  Optional<7, std::string> opentime;
  Optional<8, std::string> closetime;
  Optional<9, std::string> picurl;
  Optional<10, std::string> jumpurl;
  Optional<11, int32_t> jumpsystem;
  Optional<12, int32_t> level;
  Optional<13, int32_t> stage;
  Optional<14, int32_t> sort;
  Repeated<15, int32_t> openplatform;
  Repeated<16, int32_t> openchannel;
  Repeated<17, int32_t> openserver;
  Optional<18, std::string> jump;
  Optional<19, std::string> hide;
  Undeclared undeclared;
};

struct GameMessage_GCReqAnnouncementRET {
  static constexpr GameMessageDefine messageId{1740};
  Required<1, int32_t> result;
  Optional<2, int32_t> version;
  Repeated<4, AnnouncementData> datas;
  Undeclared undeclared;
};

MessageFamily AccountMessages();

}  // namespace vextor
