#include "game/chat/ui/Emoji.h"

#include <charconv>

#include "engine/Utf8.h"
#include "engine/ui/Packages.h"
#include "framework/time/TimeDataTool.h"
#include "game/chat/ChatTables.h"

namespace vextor {
namespace {

constexpr std::string_view emojiPackage = "ChatEmoji";
constexpr std::string_view emojiTags[] = {"88", "am", "bs", "bz",  "ch", "cool",  "dhq",
                                          "dn", "fd", "gz", "han", "hx", "hxiao", "hxiu"};

/// As long as the package has their pictures.
std::u32string EmojisFrom(char32_t letter) {
  std::u32string letters;
  for (; Packages::Instance().Supplies(EmojiAddress(letter)); ++letter) letters += letter;
  return letters;
}

/// A bound that cannot be read keeps the page shut.
bool IsEmojiPageOpen(const EmojiTableData& page) {
  const DateTime now = TimeDataTool::GetCurrentTime(), unreadable = TimeDataTool::GetZeroTime();
  if (!page.opentime.empty()) {
    const DateTime open = TimeDataTool::TransfromStr(page.opentime);
    if (open <= unreadable || now <= open) return false;
  }
  return page.closetime.empty() || now < TimeDataTool::TransfromStr(page.closetime);
}

/// Takes the tag, escaped or not, that the text begins with, and answers its name; else nothing.
std::string_view TakeEmojiTag(std::string_view& text) {
  const std::string_view rest = text.substr(text.starts_with('\\') ? 1 : 0);
  if (!rest.starts_with("[:")) return {};
  for (const std::string_view name : emojiTags) {
    if (!rest.starts_with(Format("[:{0}]", name))) continue;
    text = rest.substr(rest.find(']') + 1);
    return name;
  }
  return {};
}

}  // namespace

char32_t EmojiBase(int group) {
  const std::string digits = Format(group <= 99 ? "f{0}aa" : "{0}aa", group);
  uint32_t letter = 0;
  std::from_chars(digits.data(), digits.data() + digits.size(), letter, 16);
  return letter;
}

std::string EmojiAddress(char32_t letter) { return ItemAddress(emojiPackage, std::to_string(letter)); }

std::vector<const EmojiTableData*> OfferedEmojiPages(int channelId) {
  const auto& rows = Table<EmojiDataSet>().EmojiList;
  std::vector<const EmojiTableData*> pages;
  for (const EmojiTableData& row : rows) {
    if (row.channel == 0 ? row.startID != 0 && IsEmojiPageOpen(row) : row.channel == channelId) pages.push_back(&row);
  }
  std::ranges::stable_sort(pages, {}, &EmojiTableData::sort);
  const auto first = std::ranges::find(rows, 0, &EmojiTableData::channel);
  if (!pages.empty() && first != rows.end()) pages.insert(pages.begin(), &*first);
  return pages;
}

const EmojiTableData* DefaultEmojiPage() {
  for (const EmojiTableData& row : Table<EmojiDataSet>().EmojiList) {
    if (row.channel == 0 && row.startID == 0) return &row;
  }
  return nullptr;
}

std::u32string EmojisOf(const EmojiTableData& page) {
  std::u32string letters = EmojisFrom(page.startID != 0 ? page.startID : EmojiBase(page.channel));
  for (const EmojiTableData& other : Table<EmojiDataSet>().EmojiList) {
    if (other.channel == page.channel && other.startID > page.startID)
      std::erase_if(letters, [&](char32_t letter) { return int64_t{letter} >= other.startID; });
  }
  return letters;
}

EmojiParser::EmojiParser() {
  for (const EmojiTableData& row : Table<EmojiDataSet>().EmojiList) {
    for (const char32_t letter : EmojisFrom(EmojiBase(row.channel))) letters_.insert(letter);
  }
}

std::string EmojiParser::Parse(std::string_view text) const {
  std::string parsed;
  const auto addPicture = [&](const std::string& address) {
    if (parsed.ends_with('\\')) parsed += '\r';  // as in EscapeTags
    parsed += Format("[img]{0}[/img]", address);
  };
  while (!text.empty()) {
    if (const std::string_view tag = TakeEmojiTag(text); !tag.empty()) {
      addPicture(ItemAddress(emojiPackage, tag));
    } else if (const char32_t letter = TakeCodePoint(text); letters_.contains(letter)) {
      addPicture(EmojiAddress(letter));
    } else {
      parsed += ToUtf8({&letter, 1});
    }
  }
  return parsed;
}

}  // namespace vextor
