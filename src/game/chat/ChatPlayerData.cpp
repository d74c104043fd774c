#include "game/chat/ChatPlayerData.h"

#include "engine/Text.h"
#include "engine/lua/Override.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/chat/ChatMessages.h"
#include "game/chat/UserChatData.h"
#include "game/common/ShownLine.h"
#include "game/friend/FriendEnums.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"

namespace vextor {
namespace {

std::string Titled(const std::string& name, int role) {
  return LocalizedDataTool::GetStringWithFormat("GUILD_LEADER_PREFIX", GuildRoleTitle(role), name);
}

std::string SpeakerName(const chatplayerinfo& speaker, ChatPlayerData::Naming naming) {
  if (naming == ChatPlayerData::Naming::Plain || speaker.guildguid == 0 || speaker.guildrole == 0) return speaker.name;
  const auto* role = Table<GuildDataSet>().GetGuildPowerConfigDataTable(speaker.guildrole);
  return role && role->display == 1 ? Titled(speaker.name, role->id) : *speaker.name;
}

}  // namespace

ChatPlayerData::ChatPlayerData(const IPlayerInfo& player)
    : ChatPlayerData(Card{player.name(), player.guid(), player.portrait(), player.portraitFrame(), player.level(),
                          player.status(), player.guildid()}) {}

ChatPlayerData::ChatPlayerData(const SChatPlayerData& saved)
    : ChatPlayerData(Card{saved.Name, ParseNumber<int64_t>(saved.Guid).value_or(0), saved.Portrait, saved.PortraitFrame,
                          saved.Level, saved.Status}) {}

ChatPlayerData::ChatPlayerData(const guildmemberInfo& member)
    : ChatPlayerData(Card{Titled(member.name, member.role), member.guid, member.portrait, member.portraitframe,
                          member.level, member.last_logout_time == 0 ? PLAYER_ONLINE : PLAYER_OFFLINE}) {}

ChatPlayerData::ChatPlayerData(const chatplayerinfo& speaker, Naming naming)
    : ChatPlayerData(Card{SpeakerName(speaker, naming), speaker.guid, speaker.portrait, speaker.portraitframe,
                          speaker.level, PLAYER_ONLINE, speaker.guildguid}) {}

void ChatPlayerData::Complete() {
  card_.name = KeptLine(card_.name);
  Overridden<"ChatPlayerData.new">(this);
  Overridden<&ChatPlayerData::Complete>(this);
}

std::string ChatPlayerData::name() const { return Overridden<&ChatPlayerData::name>(this).value_or(card_.name); }

int64_t ChatPlayerData::guid() const { return Overridden<&ChatPlayerData::guid>(this).value_or(card_.guid); }

int ChatPlayerData::portrait() const { return Overridden<&ChatPlayerData::portrait>(this).value_or(card_.portrait); }

int ChatPlayerData::portraitFrame() const {
  return Overridden<&ChatPlayerData::portraitFrame>(this).value_or(card_.portraitFrame);
}

int ChatPlayerData::level() const { return Overridden<&ChatPlayerData::level>(this).value_or(card_.level); }

int ChatPlayerData::status() const { return Overridden<&ChatPlayerData::status>(this).value_or(card_.status); }

int64_t ChatPlayerData::guildid() const { return Overridden<&ChatPlayerData::guildid>(this).value_or(card_.guildid); }

bool ChatPlayerData::GetRedPoint() const { return Overridden<&ChatPlayerData::GetRedPoint>(this).value_or(redPoint_); }

int64_t ChatPlayerData::GetLastChatTime() const {
  return Overridden<&ChatPlayerData::GetLastChatTime>(this).value_or(lastChatTime_);
}

void ChatPlayerData::SetName(std::string name) {
  if (!Overridden<&ChatPlayerData::SetName>(this, name)) card_.name = std::move(name);
}

void ChatPlayerData::SetLevel(int level) {
  if (!Overridden<&ChatPlayerData::SetLevel>(this, level)) card_.level = level;
}

void ChatPlayerData::SetPortrait(int portrait) {
  if (!Overridden<&ChatPlayerData::SetPortrait>(this, portrait)) card_.portrait = portrait;
}

void ChatPlayerData::SetStatus(int status) {
  if (!Overridden<&ChatPlayerData::SetStatus>(this, status)) card_.status = status;
}

void ChatPlayerData::SetRedPoint(bool unread) {
  if (!Overridden<&ChatPlayerData::SetRedPoint>(this, unread)) redPoint_ = unread;
}

void ChatPlayerData::SetLastChatTime(int64_t seconds) {
  if (!Overridden<&ChatPlayerData::SetLastChatTime>(this, seconds)) lastChatTime_ = seconds;
}

SChatPlayerData ChatPlayerData::Saved() const {
  return {name(), std::to_string(guid()), portrait(), portraitFrame(), level(), status()};
}

}  // namespace vextor
