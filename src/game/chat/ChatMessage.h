// One line of chat, of any channel. Its texts are as they were written: whoever shows them escapes them.
#pragma once

#include <optional>

#include "game/chat/ChatMessages.h"
#include "game/chat/ChatPlayerData.h"

namespace vextor {

struct GuildChatData;
struct MarqueeArgs;
struct SChatMessage;
struct guildHistory;

/// What a line's Content is.
enum class ChatContent {
  Words = -1,      ///< a player's
  SystemRow = 0,   ///< a SystemChatTableData row, in digits
  Marquee = 1,     ///< the text of a notice
  GuildNotice = 2  ///< a row again
};

struct ChatMessage;
using ChatLine = std::shared_ptr<ChatMessage>;

struct ChatMessage {
  // Scripts can replace these. The first two give null for what a blocked player has said.
  static ChatLine CreateMessage(const GameMessage_GCChatRET& received);
  static ChatLine CreateMessage(const PrivateChatRecord& kept);
  static ChatLine CreateMessage(const SChatMessage& saved, const ChatPlayerPtr& sender);
  static ChatLine CreateMessage(const guildHistory& event);
  static ChatLine CreateMessage(const GuildChatData& news);
  static ChatLine CreateMessage(const MarqueeArgs& notice);

  SChatMessage Saved() const;

  /// With whom the player talks in a private line.
  int64_t Partner() const { return FromMe || !PlayerInfo ? PrivateGuid : PlayerInfo->guid(); }

  int ChatType = ChatType_system;
  ChatContent SubChatType = ChatContent::Words;
  std::string Content;
  int64_t PreRoomId = 0;
  int64_t PrivateGuid = 0;              ///< the receiver of a private line
  std::vector<std::string> ChatParams;  ///< fill a row's text
  ChatPlayerPtr PlayerInfo;             ///< the sender, or whom a system line is about; may be null
  bool FromMe = false;
  bool notFromNet = false;  ///< the client has made it of the guild's duty
  std::optional<vextor::equipInfo> equipInfo;
};

}  // namespace vextor
