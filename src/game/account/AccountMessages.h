// The session between the client (C) and a game server (G): entering, coming back, and what the server announces.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/account/AccountEnums.h"
#include "game/player/PlayerRecords.h"

namespace vextor {

/// The first message on a new connection, with what the login server issued.
struct GameMessage_CGLogin {
  static constexpr GameMessageDefine messageId{1005};
  Optional<1, int64_t> verifycode;
  Optional<2, int64_t> accountguid;
  Optional<3, std::string> clientdataversion;
  Optional<4, std::string> device_info;  // a JSON object of texts
  Optional<5, bool> forceenter;          // true when trying again after the queue
  Undeclared undeclared;
};

/// The player's character, or why there is none to enter with.
struct GameMessage_GCLoginRET {
  static constexpr GameMessageDefine messageId{1006};
  Optional<1, int32_t> result;  // GCLogin_ERR
  Optional<2, summonerInfo> summonerinfo;
  Optional<3, int32_t> dataversion;
  Repeated<4, int32_t> newbiecomplete;
  Optional<5, int32_t> worldid;  // the id of this game server
  Repeated<6, int32_t> currency_exchange;
  Optional<7, int32_t> bBanSpeak;
  Optional<8, std::string> content;  // the server's words for a result without a text
  Optional<9, int64_t> unBanSpeakTime;
  Optional<10, int32_t> queuelength;  // players ahead in the queue
  Optional<11, int32_t> queuetime;    // expected wait, seconds
  Optional<12, int64_t> playerguid;
  Optional<13, std::string> danmu_uri;  // base address of the bullet-comment service
  Undeclared undeclared;
};

/// Creates the account's character on this server.
struct GameMessage_CGCreateSummoner {
  static constexpr GameMessageDefine messageId{1007};
  Optional<1, int32_t> portrait;  // always 1001
  Optional<2, std::string> summonername;
  Undeclared undeclared;
};

/// The new character.
struct GameMessage_GCCreateSummonerRET {
  static constexpr GameMessageDefine messageId{1008};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Undeclared undeclared;
};

/// Resumes the session on a new connection.
struct GameMessage_CGReConnect {
  static constexpr GameMessageDefine messageId{1057};
  Optional<1, int64_t> verifycode;
  Optional<2, int64_t> accountguid;
  Optional<3, std::string> gameversion;
  Optional<4, std::string> device_info;
  Optional<5, int64_t> dataversion;    // always 0
  Optional<6, int32_t> bundleversion;  // of the resources in use
  Optional<7, int32_t> accountType;    // the account's access level
  Undeclared undeclared;
};

/// The player as the server has them now.
struct GameMessage_GCReConnectRET {
  static constexpr GameMessageDefine messageId{1058};
  Optional<1, int32_t> result;  // 0 resumed, 1 refused, 2 wrong version, else an error
  Optional<2, summonerInfo> summonerdata;
  Optional<3, int32_t> worldid;  // if present, the game server that the player is on
  Undeclared undeclared;
};

// Announcements

/// One announcement. The player's read mark is kept by its id.
struct AnnouncementData {
  Required<1, int32_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> display;
  Optional<4, int32_t> type;  // 0 to 2 list entry, 3 pop-up, 100 picture on the city's board
  Optional<5, std::string> desc;
  Optional<6, int32_t> tag;
  Optional<7, std::string> opentime;   // hidden before; date and time in the server's zone
  Optional<8, std::string> closetime;  // a pop-up is hidden after
  Optional<9, std::string> picurl;
  Optional<10, std::string> jumpurl;  // an argument appended to jump
  Optional<11, int32_t> jumpsystem;
  Optional<12, int32_t> level;  // the player level needed to see it; 0 for any
  Optional<13, int32_t> stage;  // the story level to be passed first; 0 for none
  Optional<14, int32_t> sort;   // higher first
  Repeated<15, int32_t> openplatform;
  Repeated<16, int32_t> openchannel;
  Repeated<17, int32_t> openserver;
  Optional<18, std::string> jump;  // the window that a tap on the picture opens
  Optional<19, std::string> hide;
  Undeclared undeclared;
};

/// Asks for the announcements.
struct GameMessage_CGReqAnnouncement {
  static constexpr GameMessageDefine messageId{1739};
  Required<1, int32_t> version;  // always 0
  Undeclared undeclared;
};

/// The announcements.
struct GameMessage_GCReqAnnouncementRET {
  static constexpr GameMessageDefine messageId{1740};
  Required<1, int32_t> result;  // 1 with a new version: newer ones exist and datas is void
  Optional<2, int32_t> version;
  Repeated<4, AnnouncementData> datas;
  Undeclared undeclared;
};

/// Never sent: notices come unasked.
struct GameMessage_CGNotification {
  static constexpr GameMessageDefine messageId{1221};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// A notice that scrolls across the screen.
struct GameMessage_GCNotificationRET {
  static constexpr GameMessageDefine messageId{1222};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Optional<3, int32_t> duration;  // minutes over which it is repeated
  Optional<4, int32_t> repeatTimes;
  Optional<5, int32_t> single;  // 1: show it once, whatever the two above say
  Undeclared undeclared;
};

/// Never sent: maintenance comes unasked.
struct GameMessage_CGMaintenance {
  static constexpr GameMessageDefine messageId{1223};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The server goes down. Whatever this holds, the client says so and restarts.
struct GameMessage_GCMaintenanceRET {
  static constexpr GameMessageDefine messageId{1224};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// A sign of life. Only rooms get one, as CRHeartBeat.
struct GameMessage_CGHeartBeat {
  static constexpr GameMessageDefine messageId{1127};
  Optional<1, int64_t> tick;
  Undeclared undeclared;
};

/// Echoes a sign of life, with the server's time.
struct GameMessage_GCHeartBeatRET {
  static constexpr GameMessageDefine messageId{1128};
  Optional<1, int64_t> tick;
  Optional<2, int64_t> servertime;
  Undeclared undeclared;
};

/// Starts a measurement of the round trip.
struct GameMessage_CGLagTest {
  static constexpr GameMessageDefine messageId{1047};
  Optional<1, int64_t> time;
  Undeclared undeclared;
};

/// Ends a measurement of the round trip.
struct GameMessage_GCLagTestRET {
  static constexpr GameMessageDefine messageId{1048};
  Optional<1, int64_t> time;
  Undeclared undeclared;
};

/// Asks for the version of the server's data.
struct GameMessage_CGDataVersion {
  static constexpr GameMessageDefine messageId{1201};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The version of the server's data. The name lacks its n on the server too.
struct GameMessage_GCDataVersioRET {
  static constexpr GameMessageDefine messageId{1202};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

MessageFamily AccountMessages();

}  // namespace vextor
