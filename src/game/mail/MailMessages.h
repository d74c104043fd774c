// The messages of mail.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/mail/MailEnums.h"

namespace vextor {

struct GameMessage_CGRequireMailBox {
  static constexpr GameMessageDefine messageId{1085};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct MailInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> mailid;
  Optional<3, int32_t> readed;
  Optional<4, Zigzag64> createtime;
  Optional<10, std::string> context;
  Optional<11, std::string> title;
  Optional<12, std::string> sender;
  Repeated<13, std::string> context_extra;
  Optional<15, int32_t> exvalidtime;
  Repeated<16, int32_t> exrewardid;
  Undeclared undeclared;
};

struct GameMessage_GCRequireMailBoxRET {
  static constexpr GameMessageDefine messageId{1086};
  Optional<1, int32_t> result;
  Repeated<2, MailInfo> maillist;
  Undeclared undeclared;
};

struct GameMessage_CGReadMail {
  static constexpr GameMessageDefine messageId{1087};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

struct GameMessage_GCRecvMail {
  static constexpr GameMessageDefine messageId{1088};
  Optional<1, int32_t> result;
  Optional<2, MailInfo> mailinfo;
  Undeclared undeclared;
};

struct GameMessage_CGRequireReward {
  static constexpr GameMessageDefine messageId{1089};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

struct GameMessage_GCRequireRewardRET {
  static constexpr GameMessageDefine messageId{1090};
  Optional<1, int32_t> result;
  Optional<2, int64_t> mailguid;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGDelMail {
  static constexpr GameMessageDefine messageId{1091};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

struct GameMessage_GCDelMailRET {
  static constexpr GameMessageDefine messageId{1092};
  Optional<1, int32_t> result;
  Optional<2, int64_t> mailguid;
  Optional<3, bool> forcedel;
  Undeclared undeclared;
};

struct GameMessage_CGDelAllReadMail {
  static constexpr GameMessageDefine messageId{1093};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCDelAllReadMailRET {
  static constexpr GameMessageDefine messageId{1094};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily MailMessages();

}  // namespace vextor
