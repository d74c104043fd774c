// The messages of chat.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/chat/ChatEnums.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

struct GameMessage_CGComment {
  static constexpr GameMessageDefine messageId{1183};
  Optional<1, int32_t> commentid;
  Optional<2, std::string> comment;
  Optional<3, std::string> device_info;
  Undeclared undeclared;
};

struct GameMessage_GCCommentRET {
  static constexpr GameMessageDefine messageId{1184};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGBanSpeak {
  static constexpr GameMessageDefine messageId{1313};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_GCBanSpeakRET {
  static constexpr GameMessageDefine messageId{1314};
  Optional<1, int32_t> result;
  Optional<2, std::string> content;
  Optional<3, int64_t> unBanSpeakTime;
  Optional<4, int32_t> type;
  Undeclared undeclared;
};

struct GameMessage_CGChatMessage {
  static constexpr GameMessageDefine messageId{1315};
  Optional<1, int64_t> guid;
  Optional<2, int32_t> type;
  Optional<3, std::string> message;
  Undeclared undeclared;
};

struct GameMessage_GCChatMessageRet {
  static constexpr GameMessageDefine messageId{1316};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGChat {
  static constexpr GameMessageDefine messageId{1329};
  Optional<1, int32_t> chattype;
  Optional<2, std::string> content;
  Optional<3, int64_t> preroomid;
  Optional<4, int64_t> privateguid;
  Undeclared undeclared;
};

struct chatplayerinfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, int32_t> level;
  Optional<6, int64_t> guildguid;
  Optional<7, int64_t> time;
  Optional<8, int32_t> guildrole;
  Undeclared undeclared;
};

struct GameMessage_GCChatRET {
  static constexpr GameMessageDefine messageId{1330};
  Optional<1, int32_t> result;
  Optional<2, int32_t> chattype;
  Optional<3, std::string> content;
  Repeated<4, std::string> params;
  Optional<5, int64_t> preroomid;
  Optional<6, int64_t> privateguid;
  Optional<7, chatplayerinfo> playerinfo;
  Repeated<8, itemInfo> items;
  Optional<9, equipInfo> equip;
  Undeclared undeclared;
};

struct GameMessage_CGGetPrivateChatRecord {
  static constexpr GameMessageDefine messageId{1331};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct PrivateChatRecord {
  Optional<1, chatplayerinfo> player;
  Optional<2, std::string> content;
  Undeclared undeclared;
};

struct GameMessage_GCGetPrivateChatRecordRET {
  static constexpr GameMessageDefine messageId{1332};
  Optional<1, int32_t> result;
  Repeated<2, PrivateChatRecord> chatdata;
  Undeclared undeclared;
};

struct GameMessage_CGGetPrivateRecord {
  static constexpr GameMessageDefine messageId{1333};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGetPrivateRecordRET {
  static constexpr GameMessageDefine messageId{1334};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> recently;
  Repeated<3, int32_t> rstatus;
  Undeclared undeclared;
};

struct GameMessage_CGAddDanmu {
  static constexpr GameMessageDefine messageId{1733};
  Optional<1, int32_t> storyId;
  Optional<2, std::string> content;
  Optional<3, int32_t> time;
  Undeclared undeclared;
};

struct GameMessage_GCAddDanmuRET {
  static constexpr GameMessageDefine messageId{1734};
  Optional<1, int32_t> result;
  Optional<2, int32_t> storyId;
  Optional<3, std::string> content;
  Optional<4, int32_t> time;
  Undeclared undeclared;
};

struct GameMessage_CGAddHeroComment {
  static constexpr GameMessageDefine messageId{1735};
  Optional<1, int32_t> heroId;
  Optional<2, std::string> content;
  Undeclared undeclared;
};

struct GameMessage_GCAddHeroCommentRET {
  static constexpr GameMessageDefine messageId{1736};
  Optional<1, int32_t> result;
  Optional<2, int32_t> heroId;
  Optional<3, std::string> content;
  Undeclared undeclared;
};

struct GameMessage_CGLikeHeroComment {
  static constexpr GameMessageDefine messageId{1737};
  Optional<1, int32_t> commentId;
  Optional<2, int32_t> heroId;
  Undeclared undeclared;
};

struct GameMessage_GCLikeHeroCommentRET {
  static constexpr GameMessageDefine messageId{1738};
  Optional<1, int32_t> result;
  Optional<2, int32_t> commentId;
  Optional<3, int32_t> heroId;
  Undeclared undeclared;
};

struct GameMessage_CGDeletePrivateRecord {
  static constexpr GameMessageDefine messageId{1773};
  Optional<1, int64_t> privateguid;
  Undeclared undeclared;
};

struct GameMessage_GCDeletePrivateRecordRET {
  static constexpr GameMessageDefine messageId{1774};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> recently;
  Repeated<3, int32_t> rstatus;
  Undeclared undeclared;
};

struct GameMessage_CGSendCreateTeamSystemChat {
  static constexpr GameMessageDefine messageId{1775};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCSendCreateTeamSystemChatRET {
  static constexpr GameMessageDefine messageId{1776};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily ChatMessages();

}  // namespace vextor
