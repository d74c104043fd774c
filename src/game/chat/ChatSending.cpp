#include "game/chat/ChatSending.h"

#include "engine/LogSystem.h"
#include "engine/Utf8.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/chat/ServerChatData.h"
#include "game/common/ForbiddenWords.h"
#include "game/player/ServerDataManager.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

/// The world's channel has a timer of its own; the others share one.
bool TakeTurnToSpeak(ServerChatData& chat, int channel) {
  const bool world = channel == ChatType_world;
  int64_t& last = world ? chat.LastSendWorldTime : chat.LastSendPersonTime;
  const int64_t now = TimeDataTool::GetCurrentTimeAsLong();
  if (now - last < (world ? chat.WorldSpeakInterval() : chat.PersonSpeakInterval())) return false;
  last = now;
  return true;
}

}  // namespace

int64_t HornCount() { return Mirror<ServerBagData>().GetItemCount(ConstantDataTool::GetIntVal("horn_id")); }

std::string SendableLetters(std::string_view text) {
  std::u32string letters = ToCodePoints(text);
  std::erase_if(letters, [](char32_t letter) { return letter == U'\uFFFD' || letter > 0xFFFF; });
  return ToUtf8(letters);
}

Refusal WhyNotSay(int channel, const std::string& text) {
  const ServerChatData& chat = Mirror<ServerChatData>();
  if (text.empty()) return "CHAT_INPUT_CONTENT";
  if (Utf16Length(text) > chat.HornWorldLimit()) return "CHAT_SEND_TOO_LONG";
  if (channel == ChatType_private && chat.CurPrivateGuid == 0) return "CHAT_SELECT_OBJECT";
  if (channel != ChatType_team || Mirror<ServerPreRoomList>().myRoom) return {};
  LogSystem::Warn("not in team cant talk");
  return Refusal::Silently();
}

Refusal SendChatLine(int channel, const std::string& text) {
  ServerChatData& chat = Mirror<ServerChatData>();
  const int64_t target = channel == ChatType_private ? chat.CurPrivateGuid : 0;
  const auto& myRoom = Mirror<ServerPreRoomList>().myRoom;
  const int64_t room = channel == ChatType_team && myRoom ? myRoom->roomguid : 0;
  LogSystem::Debug("SendChatMsg chattype={0} roomId={1} targetGuid={2}", channel, room, target);
  if (!chat.IsChatOpen()) return "CHAT_LEVEL";
  if (channel == ChatType_system) {
    LogSystem::Warn("can not send system chat msg");
    return Refusal::Silently();
  }
  if (!TakeTurnToSpeak(chat, channel)) return "CHAT_FREQUENTLY";
  chat.SendChatMsg(channel, MaskForbiddenWords(text), room, target);
  return {};
}

}  // namespace vextor
