// What is said in the chat.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/chat/ChatEnums.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

/// Who is speaking.
struct chatplayerinfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, int32_t> level;
  Optional<6, int64_t> guildguid;  // 0 for none
  Optional<7, int64_t> time;
  Optional<8, int32_t> guildrole;  // a GuildPowerConfigDataTable row
  Undeclared undeclared;
};

/// Says something. It is shown only when it comes back.
struct GameMessage_CGChat {
  static constexpr GameMessageDefine messageId{1329};
  static constexpr auto spendsIf = [](const auto& said) { return said.chattype == ChatType_item; };
  Optional<1, int32_t> chattype;  // ChatType
  Optional<2, std::string> content;
  Optional<3, int64_t> preroomid;    // for the team channel
  Optional<4, int64_t> privateguid;  // the receiver of a private message
  Undeclared undeclared;
};

/// A message of any channel, from anybody.
struct GameMessage_GCChatRET {
  static constexpr GameMessageDefine messageId{1330};
  Optional<1, int32_t> result;
  Optional<2, int32_t> chattype;     // ChatType
  Optional<3, std::string> content;  // of the system: a SystemChatTemplate, in digits
  Repeated<4, std::string> params;   // fill that template
  Optional<5, int64_t> preroomid;
  Optional<6, int64_t> privateguid;        // the receiver of a private message
  Optional<7, chatplayerinfo> playerinfo;  // the speaker, or whom a notice is about
  Repeated<8, itemInfo> items;             // not empty: only new totals, and no message
  Optional<9, equipInfo> equip;            // what a notice is about
  Undeclared undeclared;
};

/// Has the server advertise the player's team room in the chat.
struct GameMessage_CGSendCreateTeamSystemChat {
  static constexpr GameMessageDefine messageId{1775};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Whether it did.
struct GameMessage_GCSendCreateTeamSystemChatRET {
  static constexpr GameMessageDefine messageId{1776};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: a ban comes unasked.
struct GameMessage_CGBanSpeak {
  static constexpr GameMessageDefine messageId{1313};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// The player may not speak for a while, or may again.
struct GameMessage_GCBanSpeakRET {
  static constexpr GameMessageDefine messageId{1314};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Optional<3, int64_t> unBanSpeakTime;
  Optional<4, int32_t> type;  // BanSpeakRetEnum
  Undeclared undeclared;
};

// Private conversations

/// A private message that the server kept for the player.
struct PrivateChatRecord {
  Optional<1, chatplayerinfo> player;
  Optional<2, std::string> content;
  Undeclared undeclared;
};

/// Asks for the messages kept.
struct GameMessage_CGGetPrivateChatRecord {
  static constexpr GameMessageDefine messageId{1331};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The messages kept.
struct GameMessage_GCGetPrivateChatRecordRET {
  static constexpr GameMessageDefine messageId{1332};
  Optional<1, int32_t> result;
  Repeated<2, PrivateChatRecord> chatdata;
  Undeclared undeclared;
};

/// Asks whom the player has talked to lately.
struct GameMessage_CGGetPrivateRecord {
  static constexpr GameMessageDefine messageId{1333};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The recent partners, as two lists in step.
struct GameMessage_GCGetPrivateRecordRET {
  static constexpr GameMessageDefine messageId{1334};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> recently;  // guids; the last is shown first
  Repeated<3, int32_t> rstatus;   // PlayerOnlineStatus
  Undeclared undeclared;
};

/// Forgets a partner.
struct GameMessage_CGDeletePrivateRecord {
  static constexpr GameMessageDefine messageId{1773};
  Optional<1, int64_t> privateguid;
  Undeclared undeclared;
};

/// The partners that remain, as in GCGetPrivateRecordRET.
struct GameMessage_GCDeletePrivateRecordRET {
  static constexpr GameMessageDefine messageId{1774};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> recently;
  Repeated<3, int32_t> rstatus;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// Another form of saying something.
struct GameMessage_CGChatMessage {
  static constexpr GameMessageDefine messageId{1315};
  Optional<1, int64_t> guid;
  Optional<2, int32_t> type;
  Optional<3, std::string> message;
  Undeclared undeclared;
};

/// Whether it was said.
struct GameMessage_GCChatMessageRet {
  static constexpr GameMessageDefine messageId{1316};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily ChatMessages();

}  // namespace vextor
