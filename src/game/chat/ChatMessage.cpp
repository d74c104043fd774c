#include "game/chat/ChatMessage.h"

#include "engine/Text.h"
#include "engine/Utf8.h"
#include "engine/lua/Override.h"
#include "game/chat/UserChatData.h"
#include "game/city/MarqueeArgs.h"
#include "game/common/ShownLine.h"
#include "game/friend/ServerFriendList.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

/// Anybody can write a line, and many are kept.
void CutToWhatIsShown(ChatMessage& line) {
  constexpr size_t mostParameters = 16;
  if (line.SubChatType != ChatContent::Marquee) line.Content = KeptLine(line.Content);
  if (line.ChatParams.size() > mostParameters)
    line.ChatParams = {line.ChatParams.begin(), line.ChatParams.begin() + mostParameters};
  int room = 300;  // UTF-16 units for all of them
  for (std::string& parameter : line.ChatParams) {
    parameter.resize(CutToUtf16Length(parameter, room).size());
    room -= Utf16Length(parameter);
  }
}

ChatLine Shared(ChatMessage made) {
  CutToWhatIsShown(made);
  const auto line = std::make_shared<ChatMessage>(std::move(made));
  Overridden<"ChatMessage.new">(line);
  return line;
}

std::optional<ChatLine> ScriptsLine(const auto&... source) {
  return Overridden<"ChatMessage.CreateMessage", ChatLine>(source...);
}

}  // namespace

ChatLine ChatMessage::CreateMessage(const GameMessage_GCChatRET& received) {
  if (auto answer = ScriptsLine(received)) return *answer;
  ChatMessage line{.ChatType = received.chattype,
                   .SubChatType = received.chattype == ChatType_system ? ChatContent::SystemRow : ChatContent::Words,
                   .Content = received.content,
                   .PreRoomId = received.preroomid,
                   .PrivateGuid = received.privateguid,
                   .ChatParams = received.params};
  if (received.equip.Has()) line.equipInfo = *received.equip;
  if (received.playerinfo.Has()) {
    using enum ChatPlayerData::Naming;
    const chatplayerinfo& sender = received.playerinfo;
    if (Mirror<ServerFriendList>().isAccuse(sender.guid)) return nullptr;
    line.PlayerInfo =
        std::make_shared<ChatPlayerData>(sender, line.ChatType == ChatType_guild ? WithGuildTitle : Plain);
    line.FromMe = Mirror().IsSelf(sender.guid);
  }
  return Shared(std::move(line));
}

ChatLine ChatMessage::CreateMessage(const PrivateChatRecord& kept) {
  if (auto answer = ScriptsLine(kept)) return *answer;
  if (Mirror<ServerFriendList>().isAccuse(kept.player->guid)) return nullptr;
  return Shared({.ChatType = ChatType_private,
                 .Content = kept.content,
                 .PrivateGuid = Mirror<ServerPlayerData>().guid(),
                 .PlayerInfo = kept.player.Has() ? std::make_shared<ChatPlayerData>(*kept.player) : nullptr});
}

ChatLine ChatMessage::CreateMessage(const SChatMessage& saved, const ChatPlayerPtr& sender) {
  if (auto answer = ScriptsLine(saved, sender)) return *answer;
  return Shared({.ChatType = saved.ChatType,
                 .Content = saved.Content,
                 .PreRoomId = ParseNumber<int64_t>(saved.PreRoomId).value_or(0),
                 .PrivateGuid = ParseNumber<int64_t>(saved.PrivateGuid).value_or(0),
                 .ChatParams = saved.ChatParams,
                 .PlayerInfo = sender,
                 .FromMe = saved.FromMe});
}

ChatLine ChatMessage::CreateMessage(const guildHistory& event) {
  if (auto answer = ScriptsLine(event)) return *answer;
  constexpr int appointment = 4;  // its last parameter is a role
  GuildChatData news{std::to_string(int64_t{SCT_GUILD_SETUP} + event.type), event.parameters};
  if (event.type == appointment && !news.chatparams.empty()) {
    news.chatparams.back() = GuildRoleTitle(ParseNumber<int>(news.chatparams.back()).value_or(0));
  }
  return CreateMessage(news);
}

ChatLine ChatMessage::CreateMessage(const GuildChatData& news) {
  if (auto answer = ScriptsLine(news)) return *answer;
  return Shared({.ChatType = ChatType_guild,
                 .SubChatType = ChatContent::GuildNotice,
                 .Content = news.contenttype,
                 .ChatParams = news.chatparams});
}

ChatLine ChatMessage::CreateMessage(const MarqueeArgs& notice) {
  if (auto answer = ScriptsLine(notice)) return *answer;
  return Shared({.SubChatType = ChatContent::Marquee, .Content = notice.content});
}

SChatMessage ChatMessage::Saved() const {
  return {ChatType,
          Content,
          std::to_string(PreRoomId),
          std::to_string(PrivateGuid),
          ChatParams,
          PlayerInfo ? std::to_string(PlayerInfo->guid()) : "",
          FromMe};
}

}  // namespace vextor
