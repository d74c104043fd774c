// The messages of account.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/account/AccountEnums.h"

namespace vextor {

struct GameMessage_CLCheckUpdate {
  static constexpr GameMessageDefine messageId{1001};
  Optional<1, std::string> version;
  Optional<2, std::string> channelid;
  Optional<3, int32_t> tag;
  Repeated<4, std::string> params;
  Undeclared undeclared;
};

struct GameMessage_LCCheckUpdateRET {
  static constexpr GameMessageDefine messageId{1002};
  Optional<1, std::string> gameversion;
  Optional<2, std::string> forceupdateurl;
  Optional<3, int32_t> bundleversion;
  Repeated<4, std::string> resurl;
  Optional<5, int32_t> timezone;
  Optional<6, std::string> newurl;
  Optional<7, int32_t> newport;
  Repeated<8, std::string> params;
  Undeclared undeclared;
};

struct GameMessage_CLLogin {
  static constexpr GameMessageDefine messageId{1003};
  Optional<1, int32_t> mode;
  Optional<2, std::string> uid;
  Optional<3, std::string> token;
  Optional<4, std::string> product_code;
  Optional<5, std::string> udid;
  Optional<6, std::string> channelid;
  Optional<7, std::string> password;
  Optional<8, std::string> session_id;
  Optional<9, std::string> app_id;
  Undeclared undeclared;
};

struct GameMessage_LCLoginRET {
  static constexpr GameMessageDefine messageId{1004};
  Optional<1, int32_t> result;
  Optional<2, int64_t> verifycode;
  Optional<3, int64_t> accountguid;
  Repeated<4, int32_t> last_serverid;
  Optional<5, int32_t> accounttype;
  Optional<7, bool> forbidspeedup;
  Optional<8, std::string> sdkaccount;
  Optional<9, int32_t> debug;
  Undeclared undeclared;
};

struct GameMessage_CLAnnouncement {
  static constexpr GameMessageDefine messageId{1009};
  Optional<1, std::string> channelid;
  Undeclared undeclared;
};

struct GameMessage_LCAnnouncementRET {
  static constexpr GameMessageDefine messageId{1010};
  Optional<1, int32_t> result;
  Optional<2, std::string> announcement;
  Optional<3, std::string> url;
  Optional<4, int32_t> timezone;
  Undeclared undeclared;
};

struct GameMessage_CLSaveServerID {
  static constexpr GameMessageDefine messageId{1095};
  Optional<1, int32_t> id;
  Undeclared undeclared;
};

struct GameMessage_LCSaveServerIDRET {
  static constexpr GameMessageDefine messageId{1096};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CLServerList {
  static constexpr GameMessageDefine messageId{1347};
  Optional<1, int32_t> platform;
  Optional<2, int32_t> tag;
  Optional<3, std::string> account;
  Optional<4, int64_t> accountguid;
  Optional<5, std::string> channelid;
  Undeclared undeclared;
};

struct serverinfo {
  Optional<1, int64_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> icon;
  Optional<4, bool> isnew;
  Optional<5, bool> isrecommend;
  Optional<6, std::string> url;
  Optional<7, std::string> ip;
  Optional<8, int32_t> port;
  Optional<9, int32_t> status;
  Optional<10, int32_t> displaylevel;
  Optional<11, int32_t> priority;
  Optional<12, int32_t> platform;
  Repeated<13, int32_t> tag;
  Undeclared undeclared;
};

struct GameMessage_LCServerListRET {
  static constexpr GameMessageDefine messageId{1348};
  Optional<1, int32_t> result;
  Repeated<2, serverinfo> servers;
  Optional<3, int64_t> recommendServer;
  Undeclared undeclared;
};

MessageFamily LoginMessages();

}  // namespace vextor
