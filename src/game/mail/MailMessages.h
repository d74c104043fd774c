// The mailbox.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/mail/MailEnums.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// One letter. If mailid names a template, its title, text and attachments stand in for the letter's own.
struct MailInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> mailid;  // a row of the mail table, or 0
  Optional<3, int32_t> readed;  // MailReadState
  Optional<4, Zigzag64> createtime;
  Optional<10, std::string> context;  // the text, with {0}, {1} ...
  Optional<11, std::string> title;
  Optional<12, std::string> sender;
  Repeated<13, std::string> context_extra;  // fills those, also in a template
  Optional<15, int32_t> exvalidtime;        // days from createtime until it expires
  Repeated<16, int32_t> exrewardid;         // attachments: item id, count, item id, count ...
  Undeclared undeclared;
};

/// Asks for the whole mailbox.
struct GameMessage_CGRequireMailBox {
  static constexpr GameMessageDefine messageId{1085};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// All letters.
struct GameMessage_GCRequireMailBoxRET {
  static constexpr GameMessageDefine messageId{1086};
  Optional<1, int32_t> result;
  Repeated<2, MailInfo> maillist;
  Undeclared undeclared;
};

/// The player has opened a letter for the first time. There is no reply.
struct GameMessage_CGReadMail {
  static constexpr GameMessageDefine messageId{1087};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

/// A new letter. It comes unasked, although its id follows that of CGReadMail.
struct GameMessage_GCRecvMail {
  static constexpr GameMessageDefine messageId{1088};
  Optional<1, int32_t> result;
  Optional<2, MailInfo> mailinfo;
  Undeclared undeclared;
};

/// Claims a letter's attachments.
struct GameMessage_CGRequireReward {
  static constexpr GameMessageDefine messageId{1089};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

/// The attachments.
struct GameMessage_GCRequireRewardRET {
  static constexpr GameMessageDefine messageId{1090};
  Optional<1, int32_t> result;
  Optional<2, int64_t> mailguid;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Deletes a letter.
struct GameMessage_CGDelMail {
  static constexpr GameMessageDefine messageId{1091};
  Optional<1, int64_t> mailguid;
  Undeclared undeclared;
};

/// The letter is gone.
struct GameMessage_GCDelMailRET {
  static constexpr GameMessageDefine messageId{1092};
  Optional<1, int32_t> result;
  Optional<2, int64_t> mailguid;
  Optional<3, bool> forcedel;
  Undeclared undeclared;
};

/// Deletes all letters that have been read.
struct GameMessage_CGDelAllReadMail {
  static constexpr GameMessageDefine messageId{1093};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Acknowledges that, without naming the letters.
struct GameMessage_GCDelAllReadMailRET {
  static constexpr GameMessageDefine messageId{1094};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily MailMessages();

}  // namespace vextor
