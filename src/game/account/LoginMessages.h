// What the client (C) and the login server (L) say to each other before a game server is chosen.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/account/AccountEnums.h"

namespace vextor {

/// The first question of every start: is this build up to date?
struct GameMessage_CLCheckUpdate {
  static constexpr GameMessageDefine messageId{1001};
  Optional<1, std::string> version;    // the game version of the build
  Optional<2, std::string> channelid;  // the publisher's channel, as decimal text
  Optional<3, int32_t> tag;            // the build's server-list tag
  Repeated<4, std::string> params;
  Undeclared undeclared;
};

/// Where to update from, or that the build must be replaced, or that another login server is responsible.
struct GameMessage_LCCheckUpdateRET {
  static constexpr GameMessageDefine messageId{1002};
  Optional<1, std::string> gameversion;
  Optional<2, std::string> forceupdateurl;  // present, even if empty: download a new build there
  Optional<3, int32_t> bundleversion;       // the resource version that the client must have
  Repeated<4, std::string> resurl;          // content servers, in the order to try them
  Optional<5, int32_t> timezone;            // of the server, hours east of UTC
  Optional<6, std::string> newurl;          // not empty: the login server to use instead
  Optional<7, int32_t> newport;
  Repeated<8, std::string> params;
  Undeclared undeclared;
};

/// Asks for the notice of the login page.
struct GameMessage_CLAnnouncement {
  static constexpr GameMessageDefine messageId{1009};
  Optional<1, std::string> channelid;
  Undeclared undeclared;
};

/// The notice of the login page.
struct GameMessage_LCAnnouncementRET {
  static constexpr GameMessageDefine messageId{1010};
  Optional<1, int32_t> result;  // not 0: there is none
  Optional<2, std::string> announcement;
  Optional<3, std::string> url;   // what its view button opens; empty for no button
  Optional<4, int32_t> timezone;  // of the server, hours east of UTC
  Undeclared undeclared;
};

/// Signs in, with what the publisher's service returned or with a typed name and password.
struct GameMessage_CLLogin {
  static constexpr GameMessageDefine messageId{1003};
  Optional<1, int32_t> mode;     // LoginType
  Optional<2, std::string> uid;  // the publisher's user id, or the typed name
  Optional<3, std::string> token;
  Optional<4, std::string> product_code;
  Optional<5, std::string> udid;  // identifies the device
  Optional<6, std::string> channelid;
  Optional<7, std::string> password;
  Optional<8, std::string> session_id;
  Optional<9, std::string> app_id;
  Undeclared undeclared;
};

/// The account, and the code that opens the game servers to it.
struct GameMessage_LCLoginRET {
  static constexpr GameMessageDefine messageId{1004};
  Optional<1, int32_t> result;      // LCLogin_ERR
  Optional<2, int64_t> verifycode;  // to be presented to the game server
  Optional<3, int64_t> accountguid;
  Repeated<4, int32_t> last_serverid;  // servers played on; the first is preselected
  Optional<5, int32_t> accounttype;    // access level: 0 ordinary, above 0 privileged
  Optional<7, bool> forbidspeedup;
  Optional<8, std::string> sdkaccount;
  Optional<9, int32_t> debug;  // not 0 puts the client into debug mode
  Undeclared undeclared;
};

/// One game server of the list.
struct serverinfo {
  Optional<1, int64_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> icon;
  Optional<4, bool> isnew;
  Optional<5, bool> isrecommend;
  Optional<6, std::string> url;  // host name; wins over ip whenever it resolves
  Optional<7, std::string> ip;
  Optional<8, int32_t> port;
  Optional<9, int32_t> status;         // ServerDispStatus
  Optional<10, int32_t> displaylevel;  // the lowest access level that sees it
  Optional<11, int32_t> priority;      // higher first, after recommended and new ones
  Optional<12, int32_t> platform;
  Repeated<13, int32_t> tag;
  Undeclared undeclared;
};

/// Asks for the game servers that the account may see.
struct GameMessage_CLServerList {
  static constexpr GameMessageDefine messageId{1347};
  Optional<1, int32_t> platform;     // ClientChannelGroup
  Optional<2, int32_t> tag;          // the build's server-list tag
  Optional<3, std::string> account;  // the uid of the sign-in
  Optional<4, int64_t> accountguid;
  Optional<5, std::string> channelid;
  Undeclared undeclared;
};

/// The game servers.
struct GameMessage_LCServerListRET {
  static constexpr GameMessageDefine messageId{1348};
  Optional<1, int32_t> result;
  Repeated<2, serverinfo> servers;
  Optional<3, int64_t> recommendServer;  // preselected for an account without a recent server
  Undeclared undeclared;
};

/// Would have the login server remember the chosen game server. The client never sends it.
struct GameMessage_CLSaveServerID {
  static constexpr GameMessageDefine messageId{1095};
  Optional<1, int32_t> id;
  Undeclared undeclared;
};

/// Acknowledges the chosen server.
struct GameMessage_LCSaveServerIDRET {
  static constexpr GameMessageDefine messageId{1096};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily LoginMessages();

}  // namespace vextor
