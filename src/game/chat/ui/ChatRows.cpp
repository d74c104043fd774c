#include "game/chat/ui/ChatRows.h"

#include "engine/Text.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/ItemTips.h"
#include "game/chat/ui/Emoji.h"
#include "game/common/ShownLine.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/room/RoomRequests.h"

namespace vextor {
namespace {

int SystemRowOf(const ChatMessage& line) { return ParseNumber<int>(line.Content).value_or(0); }
bool IsSpoken(const ChatMessage& line) { return line.ChatType != ChatType_system && line.PlayerInfo; }

SystemLine WordsOf(const ChatMessage& line) {
  switch (line.SubChatType) {
    case ChatContent::SystemRow:
    case ChatContent::GuildNotice: return Mirror<ServerChatData>().BuildSystemMessage(SystemRowOf(line), line);
    case ChatContent::Marquee: return {line.Content, SystemLine::Kind::News};
    default: return {line.ChatType == ChatType_system ? "" : ShownLine(line.Content)};
  }
}

/// Only the row and its parameters decide what a tap does, never a text.
void OnClickSystemTalkItem(const ChatMessage& line) {
  if (line.ChatType != ChatType_system || line.SubChatType == ChatContent::Marquee) return;
  const std::vector<std::string>& parameters = line.ChatParams;
  const auto number = [&](size_t index) { return ParseNumber<int>(parameters[index]).value_or(0); };
  switch (SystemRowOf(line)) {
    case SCT_PLAYER_AWARD_SSR:
    case SCT_PLAYER_AWARD_SR:
    case SCT_PLAYER_AWARD_UR:
      if (parameters.size() != 3) return;
      return ShowHeroAndCardTip(
          ClientItemData(ItemBriefInfo::Create(number(0), 1),
                         HeroInfo{.config_id = number(0), .level = number(2), .star_level = number(1)}));
    case SCT_EQUIP_STRENGTHEN12:
    case SCT_EQUIP_STRENGTHEN15:
      if (!line.equipInfo) return;
      Windows().OpenEnforceWindow(
          EnforceWindowPage::EquipTipWindow,
          EquipTipWindowArgs{.equip = std::make_shared<ServerEquipData>(*line.equipInfo), .type = EquipTipPos::OTHER});
      return;
    case SCT_TEAM_INVITATION:
      if (Mirror<ServerChatData>().IsInTeam()) return Windows().ShowPopWarningByIndex("CHAT_INTEAM");
      if (const auto room = parameters.size() > 1 ? ParseNumber<int64_t>(parameters[0]) : std::nullopt)
        SendMsgPreRoomEnter(*room);
  }
}

/// Breaks the text at that width, and answers the room that it then takes.
Vec2 WrapText(const Node& content, const std::string& text, float width) {
  const Vec2 taken = content.Size({width, content.Size().y}).Text(text).TextSize();
  return {std::ceil(taken.x), std::ceil(taken.y)};
}

void FillSpokenItem(const Node& row, const ChatMessage& line) {
  constexpr float textWidth = 259;
  constexpr Vec2 rim{16, 8};
  const Node head = row["HeroIcon"], content = row["content"], bubble = row["talkBg"];
  ShowSender(line, head, row["Name"]);
  row.Page("align", line.FromMe && line.ChatType == ChatType_private ? 1 : 0);

  // The bubble keeps the edge that faces the head.
  const Vec2 size = WrapText(content, ChatText(line).text, textWidth) + rim * 2;
  bubble.Position(bubble.Position() + Vec2{line.FromMe ? bubble.Size().x - size.x : 0, 0}).Size(size);
  content.Position(bubble.Position() + rim);
  row.Size({row.Size().x, std::max(head.Bounds().height + rim.y, bubble.Position().y + size.y)});
}

void FillSystemItem(const Node& row, const ChatLine& line) {
  constexpr float textWidth = 400, rim = 10, badgeWidth = 62;
  const SystemLine words = ChatText(*line);
  const float indent = words.systemType == SystemLine::Kind::Unknown ? 0 : badgeWidth;
  const Vec2 size = WrapText(row["content"], words.text, textWidth) + Vec2{indent + 2 * rim, 2 * rim};
  row["content"].Position({indent + rim, rim});
  row["back"].Size(size);
  row.Size({row.Size().x, size.y}).Page("systemType", static_cast<int>(words.systemType));
  row.Click([line] { OnClickSystemTalkItem(*line); });
}

}  // namespace

SystemLine ChatText(const ChatMessage& line) {
  SystemLine words = WordsOf(line);
  words.text = EmojiParser::Instance().Parse(words.text);
  return words;
}

void ShowSender(const ChatMessage& line, const Node& head, const Node& name) {
  const ChatPlayerPtr& sender = line.PlayerInfo;
  head.Show(sender != nullptr);
  name.Text(sender ? ShownLine(sender->name()) : "");
  if (sender) head.As<IconPlayerHead>().Init(*sender, PlayerChatInfo{sender->name(), sender->guid(), line.Content});
}

std::string TalkItemOf(const ChatMessage& line) {
  return Format("ui://ChatWindow/Chat{0}Item", !IsSpoken(line) ? "System" : line.FromMe ? "Right" : "Left");
}

void FillTalkItem(const Node& row, const ChatLine& line) {
  if (IsSpoken(*line)) return FillSpokenItem(row, *line);
  FillSystemItem(row, line);
}

void ScrollToLastRow(const Node& list) { list.ScrollTo(list.Count() - 1).Scroll({0, 1}); }

}  // namespace vextor
